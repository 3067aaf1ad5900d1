import type {Engine} from './engine';

type Work = (isLate: boolean) => unknown;
type Task = {work: Work | null};

/** React hands its work over in pieces, so that touches get through between them. */
export const createScheduler = ({enter}: Engine) => {
  let waiting = 0;
  const proceed = (task: Task) => {
    waiting += 1;
    setTimeout(() => {
      waiting -= 1;
      const rest = task.work && enter(task.work as (...values: unknown[]) => unknown, false);
      task.work = typeof rest === 'function' ? (rest as Work) : null;
      if (task.work) {
        proceed(task);
      }
    }, 0);
  };

  const scheduler = {
    unstable_ImmediatePriority: 1,
    unstable_UserBlockingPriority: 2,
    unstable_NormalPriority: 3,
    unstable_LowPriority: 4,
    unstable_IdlePriority: 5,
    unstable_scheduleCallback: (_priority: number, work: Work) => {
      const task: Task = {work};
      proceed(task);
      return task;
    },
    unstable_cancelCallback: (task: Task | null) => {
      if (task) {
        task.work = null;
      }
    },
    unstable_shouldYield: () => false,
    unstable_requestPaint: () => undefined,
    unstable_now: () => performance.now(),
    unstable_getCurrentPriorityLevel: () => 3,
  };
  /** Whether React has still something to draw. */
  return {scheduler, isDrawing: () => waiting > 0};
};
