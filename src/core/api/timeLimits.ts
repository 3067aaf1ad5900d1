/**
 * How long calls may take, in milliseconds. A network can swallow one without a word, and whoever
 * waits for it would wait for ever.
 */
export const timeLimits = {
  /** A start goes on without the answer, and the user sees nothing but a loading screen until then. */
  start: 5_000,
  /** A start that is offline already asks only for what the network may still bring at once. */
  offlineStart: 2_000,
  /** The user waits for a sign-in, under an overlay that takes all touches. */
  signIn: 30_000,
  /** The way back online takes several answers, and nobody waits for them. */
  comeback: 120_000,
  /** Buttons rest until the answer comes, and what it is about is safe on the phone. */
  press: 15_000,
  /** A text is short: if it takes longer there is no network, and the user wants the text back. */
  message: 20_000,
  /** The service draws every page of a document before it answers. */
  document: 180_000,
  /** Every other call, until its answer begins. */
  call: 60_000,
  /** The rest of that answer: over a poor network a long list takes its time. */
  arrival: 300_000,
  /** After this long the service has acted on a call whose answer was lost, or never will. */
  work: 20_000,
  /** The service has something done elsewhere before it answers. */
  outsideWork: 600_000,
  /** An upload may take as long as it moves; this is how long it may stand still. */
  standstill: 60_000,
};
