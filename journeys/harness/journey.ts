import {existsSync} from 'node:fs';
import {after, before, test} from 'node:test';
import {type Browser, chromium} from 'playwright-core';
import {findBrowser} from '../../scripts/browser.mjs';
import {clientFolder} from './clientFolder';
import {type Control, controlOf} from './control';
import {openPhone, type Phone} from './phone';

let browser: Browser;
let service: {address: string; close(): Promise<void>};
let control: Control;

before(async () => {
  if (!existsSync(`${clientFolder}/index.html`)) {
    throw new Error(`No client in ${clientFolder}. Build it first: npm run build`);
  }
  const {startService} = await import('../../service/main');
  service = await startService({port: 0, clientFolder});
  control = controlOf(service.address);
  browser = await chromium.launch({
    executablePath: findBrowser(),
    args: ['--use-fake-device-for-media-stream', '--use-fake-ui-for-media-stream'],
  });
});

after(async () => {
  await browser?.close();
  await service?.close();
});

type World = {control: Control; openPhone: () => Promise<Phone>};

/**
 * One thing that a user does, from a fresh world on. It fails too when a page had an error that
 * nobody caught; then build/journeys holds a picture and the log of each phone.
 */
export const journey = (name: string, run: (world: World) => Promise<void>) =>
  test(name, {timeout: 120_000}, async () => {
    const phones: Phone[] = [];
    const world: World = {
      control,
      openPhone: async () => {
        const phone = await openPhone(browser, service.address);
        phones.push(phone);
        await phone.page.goto('/');
        return phone;
      },
    };
    await control.reset();
    try {
      await run(world);
      const errors = phones.flatMap(({uncaughtErrors}) => uncaughtErrors);
      if (errors.length > 0) {
        throw new Error(`Nobody caught in the page: ${errors.join('\n')}`);
      }
    } catch (error) {
      for (const [index, phone] of phones.entries()) {
        const picture = await phone.savePicture(`${name}-${index + 1}`).catch(() => 'no picture');
        console.error(`Phone ${index + 1}: ${picture}`);
      }
      throw error;
    } finally {
      await Promise.all(phones.map(phone => phone.close()));
    }
  });
