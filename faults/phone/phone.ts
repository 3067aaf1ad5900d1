import {mkdtempSync, rmSync} from 'node:fs';
import {tmpdir} from 'node:os';
import {join} from 'node:path';
import {Worker} from 'node:worker_threads';
import type {Commands, Summary} from './client';
import {createClock} from './clock';
import type {LateCall} from './network';

/** Where something captured stands now, or what happened to it. Without a name: to all. */
export type News = {name?: string; place: string};
type Answer = {id: number; error?: string; summary: Summary};

/** In milliseconds. A client that takes longer will never answer. */
const LONGEST_ANSWER = 180_000;

/**
 * A phone on which the client runs as it is, but for its screens. Killing it ends the client in the
 * middle of whatever it does; its disk stays.
 */
export const createPhone = ({client, address}: {client: string; address: string}) => {
  let onNews = (_: News) => {};
  const clock = createClock();
  const disk = mkdtempSync(join(tmpdir(), 'phone-'));
  let worker: Worker | undefined;
  let lastId = 0;
  const waiting = new Map<number, (answer: Answer | undefined) => void>();

  const endWaits = () => {
    for (const end of waiting.values()) {
      end(undefined);
    }
    waiting.clear();
  };

  /** Undefined when the client ended meanwhile. */
  const tell = async <Name extends keyof Commands>(
    name: Name,
    ...[given]: Parameters<Commands[Name]>
  ): Promise<Summary | undefined> => {
    lastId += 1;
    const id = lastId;
    let timer: NodeJS.Timeout | undefined;
    const answer = await new Promise<Answer | undefined>((resolve, reject) => {
      waiting.set(id, resolve);
      worker?.postMessage({id, name, given});
      timer = setTimeout(() => reject(new Error(`${name}: no end`)), LONGEST_ANSWER);
    });
    clearTimeout(timer);
    waiting.delete(id);
    if (answer?.error) {
      throw new Error(`${name}: ${answer.error}`);
    }
    return answer?.summary;
  };

  const start = async () => {
    worker = new Worker(client, {
      workerData: {disk, address, accountId: 11, clock: clock.memory},
      stdout: !process.env.LOUD,
      stderr: !process.env.LOUD,
    });
    worker.on('message', (message: Answer | News | {late: LateCall}) => {
      if ('late' in message) {
        const {after, address: target, init} = message.late;
        clock.after(after, () => fetch(target, init));
      } else if ('place' in message) {
        onNews(message);
      } else {
        waiting.get(message.id)?.(message);
      }
    });
    // Nothing but its user may end the client: the run ends with whatever did.
    worker.on('error', error => {
      throw error;
    });
    return tell('start');
  };

  const kill = async () => {
    await worker?.terminate();
    clock.forgetCalls();
    endWaits();
  };

  return {
    onNews: (listener: typeof onNews) => {
      onNews = listener;
    },
    tell,
    start,
    kill,
    setClockError: clock.setError,
    /** In the phone's milliseconds: a busy machine takes longer for them. */
    rest: (time: number) => new Promise<void>(resolve => clock.after(time, async () => resolve())),
    close: async () => {
      await kill();
      clock.stop();
      rmSync(disk, {recursive: true, force: true});
    },
  };
};

export type Phone = ReturnType<typeof createPhone>;
