import type {PushMessage} from '../pushMessages/types';

/** A press on a notice that the app itself has shown, or on one of its buttons. */
export type NoticeAction = {action: string; data: Record<string, string>};

export type BackgroundTasks = {
  /** A push without words for the user, wherever the app is: in front, behind others or closed. */
  onMessage(message: PushMessage): Promise<void>;
  onNoticeAction(action: NoticeAction): Promise<void>;
};

/**
 * Call it while the app's script is loaded, before any screen: the phone may start the script for
 * such a message alone, without showing the app.
 */
export type SetUpBackgroundTasks = (tasks: BackgroundTasks) => void;
