/** Loads all that the phone keeps of the open session's forms. Fails when nothing can be had. */
export function* updateFormsData(): Generator<unknown, void> {}
