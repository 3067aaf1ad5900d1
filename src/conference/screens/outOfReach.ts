/** Properties of what has slid out of sight: keys and screen readers must not find it there. */
export const outOfReach = (isAway: boolean) => ({inert: isAway, 'aria-hidden': isAway});
