import {mkdirSync, writeFileSync} from 'node:fs';
import type {Browser, Page} from 'playwright-core';

const picturesFolder = 'build/journeys';
const pressable = ['button', 'link', 'tab', 'menuitem', 'checkbox', 'radio', 'switch'] as const;
const writable = ['textbox', 'searchbox', 'combobox', 'spinbutton'] as const;

type Name = string | RegExp;

/** One person's phone: a browser context of its own, so nothing is shared with another phone. */
export const openPhone = async (browser: Browser, address: string) => {
  const context = await browser.newContext({
    baseURL: address,
    viewport: {width: 390, height: 844},
    hasTouch: true,
  });
  context.setDefaultTimeout(15_000);
  const page = await context.newPage();
  const uncaughtErrors: string[] = [];
  const log: string[] = [];
  context.on('weberror', error => uncaughtErrors.push(String(error.error().stack)));
  context.on('console', message => log.push(`${message.type()}: ${message.text()}`));

  /** Screens below the top one stay in the page, so only what shows counts. */
  const showing = (roles: readonly Parameters<Page['getByRole']>[0][], name: Name) =>
    roles
      .map(role => page.getByRole(role, {name, exact: true}))
      .reduce((all, next) => all.or(next))
      .filter({visible: true});

  const phone = {
    page,
    context,
    uncaughtErrors,

    /** The button, link, tab, menu entry, check box or switch of this name. */
    control: (name: Name) => showing(pressable, name),
    press: (name: Name) => phone.control(name).click(),
    field: (name: Name) => showing(writable, name),
    fill: (name: Name, text: string) => phone.field(name).fill(text),

    text: (text: Name) => page.getByText(text, {exact: true}).filter({visible: true}),
    sees: (text: Name) => phone.text(text).first().waitFor(),
    /** Waits until the text has gone. */
    seesNo: async (text: Name) => {
      const found = phone.text(text);
      const end = Date.now() + 15_000;
      while ((await found.count()) > 0) {
        if (Date.now() > end) {
          throw new Error(`"${text}" still shows`);
        }
        await page.waitForTimeout(50);
      }
    },

    /** For your own eyes: build/journeys/<name>.png. */
    takePicture: async (name: string) => {
      mkdirSync(picturesFolder, {recursive: true});
      const file = `${picturesFolder}/${name.replace(/[^\w-]+/g, '-')}`;
      await page.screenshot({path: `${file}.png`, timeout: 5_000});
      writeFileSync(`${file}.log`, log.join('\n'));
      return `${file}.png`;
    },
    close: () => context.close(),
  };
  return phone;
};

export type Phone = Awaited<ReturnType<typeof openPhone>>;
