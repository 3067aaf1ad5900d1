/** Whether this build is too old for the service. No lowest build is known yet. */
// biome-ignore lint/correctness/useYield: workflows run it as a step of their own
export function* checkNewVersionApp(): Generator<never, boolean> {
  return false;
}

/** Whether a page must be dealt with before the user goes to work. There is no such page yet. */
// biome-ignore lint/correctness/useYield: workflows run it as a step of their own
export function* checkAppPrerequisites(): Generator<never, boolean> {
  return false;
}
