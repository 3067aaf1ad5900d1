import type {ServerResponse} from 'node:http';

type Device = {topics: Set<string>; stream?: ServerResponse};

/** The browsers that play a phone, each listening on a stream of its own. */
export const createDevices = () => {
  const devices = new Map<string, Device>();

  const deviceOf = (id: string) => {
    const known = devices.get(id) ?? {topics: new Set<string>()};
    devices.set(id, known);
    return known;
  };

  const tell = (device: Device, event: string, detail: object) =>
    device.stream?.write(`event: ${event}\ndata: ${JSON.stringify(detail)}\n\n`);

  return {
    listen: (id: string, topics: string[], stream: ServerResponse, isConnected: boolean) => {
      const device = deviceOf(id);
      device.stream?.end();
      device.stream = stream;
      for (const topic of topics) {
        device.topics.add(topic);
      }
      stream.on('close', () => {
        if (device.stream === stream) {
          device.stream = undefined;
        }
      });
      tell(device, 'network', {isConnected});
    },

    setTopic: (id: string, topic: string, isSubscribed: boolean) => {
      const {topics} = deviceOf(id);
      if (isSubscribed) {
        topics.add(topic);
      } else {
        topics.delete(topic);
      }
    },

    /** To one device, to all that follow a topic, or to everybody; says how many it reached. */
    send: (event: string, detail: object, to: {device?: string; topic?: string} = {}) => {
      const reached = [...devices].filter(
        ([id, {topics, stream}]) =>
          stream && (!to.device || id === to.device) && (!to.topic || topics.has(to.topic)),
      );
      for (const [, device] of reached) {
        tell(device, event, detail);
      }
      return reached.length;
    },

    list: () =>
      [...devices]
        .filter(([, {stream}]) => stream)
        .map(([device, {topics}]) => ({device, topics: [...topics]})),

    /** The push service forgets who follows what; the browsers stay on the line. */
    forgetTopics: () => {
      for (const {topics} of devices.values()) {
        topics.clear();
      }
    },
  };
};

export type Devices = ReturnType<typeof createDevices>;
