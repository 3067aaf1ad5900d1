import {createBrowser} from '../../service/testing/signIn';

const attributesOf = (tag: string) =>
  Object.fromEntries(
    [...tag.matchAll(/([\w-]+)="([^"]*)"/g)].map(([, name, value]) => [name, value]),
  );

const buttonsIn = (html: string) =>
  [...html.matchAll(/<button([^>]*)>(.*?)<\/button>/gs)].map(([, tag, content]) => ({
    ...attributesOf(tag),
    text: content.replace(/<[^>]*>/g, ' ').trim(),
  })) as {name?: string; value?: string; text: string}[];

/**
 * The phone's own browser, in which the identity server asks who signs in. It keeps its cookies, and
 * its user presses the wanted person, or whatever leads on.
 */
export const createSystemBrowser = (serviceAddress: string) => {
  const {visit} = createBrowser(serviceAddress);
  const user = {
    /** Who signs in. Without anybody the page is closed again. */
    person: '',

    /** Gives the address outside of the browser to which the pages lead in the end. */
    open: async (address: string): Promise<string | null> => {
      let answer = await visit(address);
      while (!answer.headers.has('location')) {
        const html = await answer.text();
        const buttons = buttonsIn(html);
        const pressed =
          buttons.find(({text}) => user.person && text.includes(user.person)) ??
          buttons.find(({text}) => /^(Continue|Sign out)\b/.test(text));
        if (!pressed) {
          return null;
        }
        const hidden = [...html.matchAll(/<input type="hidden"[^>]*>/g)].map(([tag]) => {
          const {name, value} = attributesOf(tag);
          return [name, value];
        });
        const action = /<form[^>]* action="([^"]+)"/.exec(html)?.[1] ?? answer.url;
        answer = await visit(action, {
          ...Object.fromEntries(hidden),
          ...(pressed.name && {[pressed.name]: pressed.value ?? ''}),
        });
      }
      return answer.headers.get('location');
    },
  };
  return user;
};
