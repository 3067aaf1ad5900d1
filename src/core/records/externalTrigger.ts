/** A push or link that asks the app to go somewhere. */
export type ExternalTrigger = {
  /** The push type with "_push", or the link path with "_url". */
  type: string;
  payload: Record<string, unknown>;
};
