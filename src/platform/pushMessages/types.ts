/** A push as the service sent it. One without title and body carries data only. */
export type PushMessage = {
  messageId: string;
  title?: string;
  body?: string;
  data: Record<string, string>;
};

export type PushMessages = {
  /** Where the push service reaches this phone. It sends nothing to a new one until topics are followed anew. */
  getAddress(): Promise<string>;
  subscribeToTopic(topic: string): Promise<void>;
  unsubscribeFromTopic(topic: string): Promise<void>;
  /** A push that arrives while the app is in front. */
  onMessage(listener: (message: PushMessage) => void): () => void;
  /** The press on a push that started the app, if one did. */
  getInitialMessage(): Promise<PushMessage | null>;
  /** A press on a push that brought the running app back. */
  onMessageOpened(listener: (message: PushMessage) => void): () => void;
  /** The number on the app's icon. */
  setBadge(count: number): Promise<void>;
  /** Takes back every notice of this app: planned ones and those that lie in the phone's list. */
  cancelAllNotices(): Promise<void>;
};
