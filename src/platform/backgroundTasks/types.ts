import type {PushMessage} from '../pushMessages/types';

/** A press on one of a notice's action buttons. */
export type NoticeAction = {action: string; data: Record<string, string>};

export type BackgroundTasks = {
  /** A data push that arrives while the app is in the background or not running. */
  onMessage(message: PushMessage): Promise<void>;
  onNoticeAction(action: NoticeAction): Promise<void>;
};

/**
 * Call it while the app's script is loaded, before any screen: the phone may start the script for
 * such a message alone, without showing the app.
 */
export type SetUpBackgroundTasks = (tasks: BackgroundTasks) => void;
