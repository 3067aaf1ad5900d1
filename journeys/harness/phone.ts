import {mkdirSync, writeFileSync} from 'node:fs';
import {type Browser, errors, type Locator, type Page} from 'playwright-core';
import {findBarriers} from './findBarriers';
import {patience, until} from './until';

const picturesFolder = 'build/journeys';
const pressable = ['button', 'link', 'tab', 'menuitem', 'checkbox', 'radio', 'switch'] as const;
const writable = ['textbox', 'searchbox', 'combobox', 'spinbutton'] as const;

/**
 * A list that has just become shorter may still hear how high a row was that it no longer has. The list
 * library complains, and nothing else comes of it.
 */
const lateRowSize = /index out of bounds, not enough layouts/;

type Name = string | RegExp;

/** One person's phone: a browser context of its own, so nothing is shared with another phone. */
export const openPhone = async (browser: Browser, address: string) => {
  const context = await browser.newContext({
    baseURL: address,
    viewport: {width: 390, height: 844},
    hasTouch: true,
  });
  context.setDefaultTimeout(patience);
  const page = await context.newPage();
  const uncaughtErrors: string[] = [];
  const log: string[] = [];
  context.on('weberror', error => {
    const {stack = ''} = error.error();
    if (!lateRowSize.test(stack)) {
      uncaughtErrors.push(stack);
    }
  });
  context.on('console', message => {
    log.push(`${message.type()}: ${message.text()} ${message.location().url}`);
  });

  /** Screens below the top one stay in the page, so only what shows counts. */
  const showing = (roles: readonly Parameters<Page['getByRole']>[0][], name: Name) =>
    roles
      .map(role => page.getByRole(role, {name, exact: true}))
      .reduce((all, next) => all.or(next))
      .filter({visible: true});

  const found = async (wanted: Locator, name: Name) => {
    try {
      await wanted.waitFor();
    } catch (error) {
      const isMissing = error instanceof errors.TimeoutError;
      throw isMissing ? new Error(`Nothing named "${name}" shows.`) : error;
    }
    return wanted;
  };

  const savePicture = async (name: string) => {
    mkdirSync(picturesFolder, {recursive: true});
    const file = `${picturesFolder}/${name.replace(/[^\w-]+/g, '-')}`;
    await page.screenshot({path: `${file}.png`, timeout: 5_000});
    const names = await page.locator('body').ariaSnapshot({timeout: 5_000});
    writeFileSync(`${file}.txt`, `${names}\n\nConsole:\n${log.join('\n')}\n`);
    return `${file}.png`;
  };

  const phone = {
    page,
    context,
    uncaughtErrors,

    /** The button, link, tab, menu entry, check box or switch of this name. */
    control: (name: Name) => showing(pressable, name),
    press: async (name: Name) => (await found(phone.control(name), name)).click(),
    field: (name: Name) => showing(writable, name),
    fill: async (name: Name, text: string) => (await found(phone.field(name), name)).fill(text),

    text: (text: Name) => page.getByText(text, {exact: true}).filter({visible: true}),
    sees: async (text: Name) => {
      await found(phone.text(text).first(), text);
    },
    /** Waits until the text has gone. */
    seesNo: (text: Name) =>
      until(
        () => phone.text(text).allInnerTexts(),
        texts => texts.length === 0,
      ),

    /** build/journeys/<name>.png, and what has a name on it in <name>.txt. */
    savePicture,

    /**
     * The same for your own eyes, and a check for those who can't see it: fails when somebody who uses
     * the screen by ear, by keys or in bright light would be lost on it.
     */
    takePicture: async (name: string) => {
      // What is still coming up is half transparent.
      const end = Date.now() + 2000;
      let barriers = await findBarriers(page);
      while (barriers.length > 0 && Date.now() < end) {
        barriers = await findBarriers(page);
      }
      const file = await savePicture(name);
      if (barriers.length > 0) {
        throw new Error(`Not everybody can use the screen "${name}":\n${barriers.join('\n')}`);
      }
      return file;
    },
    close: () => context.close(),
  };
  return phone;
};

export type Phone = Awaited<ReturnType<typeof openPhone>>;
