import {ApiConnectionError} from './apiErrors';

/** `onProgress`: the call still moves, so its time begins anew. */
type Watch = {signal: AbortSignal; onProgress: (timeLimit?: number) => void};

/**
 * Gives the answer of a call, or none once its time is over or its caller has given it up. The call
 * itself ends too: a browser holds back the next one to the same address until then.
 */
export const withinTime = <Answer>(
  {timeLimit, signal}: {timeLimit: number; signal?: AbortSignal},
  call: (watch: Watch) => Promise<Answer>,
) =>
  new Promise<Answer>((resolve, reject) => {
    const controller = new AbortController();
    let timer: ReturnType<typeof setTimeout> | undefined;
    const stop = () => {
      reject(new ApiConnectionError());
      controller.abort();
    };
    const restart = (limit = timeLimit) => {
      clearTimeout(timer);
      timer = setTimeout(stop, limit);
    };
    const end = () => {
      clearTimeout(timer);
      signal?.removeEventListener('abort', stop);
    };
    if (signal?.aborted) {
      stop();
      return;
    }
    signal?.addEventListener('abort', stop);
    restart();
    call({signal: controller.signal, onProgress: restart}).then(resolve, reject).finally(end);
  });
