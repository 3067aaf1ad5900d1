import {after, before, test} from 'node:test';
import {type Control, controlOf} from '../../journeys/harness/control';
import type {System} from './device';
import {openPhone, type Phone} from './phone';

let service: {address: string; close(): Promise<void>};
let control: Control;

before(async () => {
  const {startService} = await import('../../service/main');
  service = await startService({port: 0});
  control = controlOf(service.address);
});

after(() => service?.close());

type World = {phone: Phone; control: Control};

/**
 * One thing that a user does on an Android phone and on an iPhone, each from a fresh world on. It
 * fails too when the app had an error that nobody caught.
 */
export const phoneJourney = (
  name: string,
  run: (world: World) => Promise<void>,
  systems: System[] = ['android', 'ios'],
) => {
  for (const system of systems) {
    test(`${name} (${system})`, {timeout: 120_000}, async () => {
      await control.reset();
      const phone = openPhone(system, service.address);
      try {
        await run({phone, control});
        await phone.endApp();
        if (phone.errors().length > 0) {
          throw new Error('The app had errors that nobody caught.');
        }
      } catch (error) {
        const log = [...phone.log.slice(-40), ...phone.errors().map(stackOf)].join('\n');
        console.error(`${phone.describe()}\n\nLog:\n${log}`);
        throw error;
      } finally {
        await phone.close();
      }
    });
  }
};

const stackOf = (error: unknown) => (error as Error)?.stack ?? String(error);
