type MayLeave = () => Promise<boolean>;

const guards = new Set<MayLeave>();

/** A screen that holds something unsent is asked before the user leaves the session. Returns its end. */
export const addLeaveGuard = (guard: MayLeave) => {
  guards.add(guard);
  return () => void guards.delete(guard);
};

/** For every way out of the open session that the user chooses. What others decide doesn't wait. */
export const mayLeaveSession = async () => {
  for (const guard of guards) {
    if (!(await guard())) {
      return false;
    }
  }
  return true;
};
