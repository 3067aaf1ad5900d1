import {serviceAddresses} from '../serviceAddresses/index.web';
import type {DeviceEvents} from './types';

const KINDS: (keyof DeviceEvents)[] = ['network', 'push', 'link', 'back', 'call', 'headset'];
const RETRY_PAUSE = 3000;
const ID_KEY = 'device-id';
const START_PUSH_KEY = 'device-start-push';
const TOPICS_KEY = 'device-topics';

const events = new EventTarget();
let source: EventSource | undefined;

const deviceId = () => {
  const id = sessionStorage.getItem(ID_KEY) ?? crypto.randomUUID();
  sessionStorage.setItem(ID_KEY, id);
  return id;
};

const readTopics = (): string[] => JSON.parse(localStorage.getItem(TOPICS_KEY) ?? '[]');

const connect = () => {
  const query = new URLSearchParams({device: deviceId(), topics: readTopics().join(',')});
  source = new EventSource(`${serviceAddresses.apiHost}/control/device?${query}`);
  for (const kind of KINDS) {
    source.addEventListener(kind, ({data}) =>
      events.dispatchEvent(new CustomEvent(kind, {detail: JSON.parse(data)})),
    );
  }
  source.onerror = () => {
    // "closed": the service answered, but has no control page. Else it is away for a moment; a new
    // connection, unlike the browser's own next try, names the topics of that time.
    const isRefused = source?.readyState === EventSource.CLOSED;
    source?.close();
    source = undefined;
    if (!isRefused) {
      setTimeout(connect, RETRY_PAUSE);
    }
  };
};

const post = async (path: string, body: object) => {
  await fetch(`${serviceAddresses.apiHost}/control/${path}`, {
    method: 'POST',
    headers: {'content-type': 'application/json'},
    body: JSON.stringify(body),
  });
};

/** Calls the listener for each event of the kind. Returns the way to stop. */
export const onDeviceEvent = <Kind extends keyof DeviceEvents>(
  kind: Kind,
  listener: (detail: DeviceEvents[Kind]) => void,
) => {
  const handle = (event: Event) => listener((event as CustomEvent<DeviceEvents[Kind]>).detail);
  events.addEventListener(kind, handle);
  return () => events.removeEventListener(kind, handle);
};

/** Shows on the control page what a phone would have done. Its callers don't wait, and don't learn of a failure. */
export const noteForControlPage = (kind: string, detail: unknown) => {
  if (source?.readyState === EventSource.OPEN) {
    post('notes', {kind, detail}).catch(() => undefined);
  }
};

/** What is set on the control page; nothing where there is none. */
export const readControl = async (name: string): Promise<unknown> => {
  if (source?.readyState !== EventSource.OPEN) {
    return undefined;
  }
  const answer = await fetch(`${serviceAddresses.apiHost}/control/${name}`);
  return answer.ok ? answer.json() : undefined;
};

/** A phone keeps its topics over a restart of the app. So does this. */
export const setTopic = async (topic: string, isSubscribed: boolean) => {
  if (source) {
    await post('topics', {device: deviceId(), topic, isSubscribed});
  }
  const others = readTopics().filter(known => known !== topic);
  localStorage.setItem(TOPICS_KEY, JSON.stringify(isSubscribed ? [...others, topic] : others));
};

/** The push outlives the page, as the phone keeps it until the app has started. */
onDeviceEvent('push', push => {
  if (push.how === 'started' || push.how === 'answered') {
    sessionStorage.setItem(START_PUSH_KEY, JSON.stringify(push));
    window.location.reload();
  }
});

const startPush = sessionStorage.getItem(START_PUSH_KEY);
sessionStorage.removeItem(START_PUSH_KEY);

/** The push that started the app in this way, if one did. */
export const getStartMessage = (how: 'started' | 'answered') => {
  const push: DeviceEvents['push'] | null = startPush && JSON.parse(startPush);
  return push?.how === how ? push.message : null;
};

/** Nothing of this may slow the start: the connection waits until the page has come to rest. */
const connectWhenIdle = () =>
  'requestIdleCallback' in window
    ? requestIdleCallback(connect, {timeout: 5000})
    : setTimeout(connect, 1000);

if (document.readyState === 'complete') {
  connectWhenIdle();
} else {
  addEventListener('load', connectWhenIdle, {once: true});
}
