import type {UnknownAction} from '@reduxjs/toolkit';

/** The fields of a push, a link or a notification of the feed. */
export type Payload = Record<string, unknown>;

/** `disableCleaning`: the trigger is kept for after the sign-in. */
export type TriggerResult = {disableCleaning: true} | undefined;

export type TriggerHandler = (trigger: {
  payload: object;
  // biome-ignore lint/suspicious/noExplicitAny: a workflow gets back whatever its effects answer
}) => Generator<unknown, TriggerResult, any>;

/** `id`: the whole number in the payload's field that the destination names. */
export type Target = {id: number; payload: Payload};

/** What stands between a push or link and its place in the app, in the order in which it comes. */
export type Destination = {
  /** The payload's field that holds the id of the session, or of the invitation to one. */
  id: string;
  /**
   * What is refused in offline mode: every session but the one that is open, or every session, in
   * an alert or in a notice.
   */
  offline?: 'refuseOthers' | 'refuse' | 'refuseInNotice';
  /** Goes online for it, unless the user has chosen offline mode. Waiting work then goes up unasked. */
  isUrgent?: boolean;
  /** The way online can take minutes. Whether nobody wants to go there any more. */
  isOver?: (payload: Payload) => boolean;
  /** What else has to end when offline mode refuses the session. */
  refused?: (target: Target) => void;
  /** While nobody is signed in, the trigger waits; this can lead the user on. */
  signedOut?: (target: Target) => TriggerResult;
  /** What to tell the user when the trigger belongs to a tenant that isn't the one signed in to. */
  otherTenant?: (payload: Payload, signedInTo: string | null) => string | false;
  /** Which open session is closed first, and whether the user is asked. */
  leave?: 'askForOther' | 'askAlways' | 'dontAsk';
} & (
  | {/** Asks for the session, which does the rest. */ open: (target: Target) => UnknownAction}
  | {/** Goes on inside the open session. */ inside: Inside; failed?: () => Generator}
);

type Inside = (target: Target) => Generator;
