/** Places in the bar. */
const MAX_TABS_COUNT = 6;

/** With more tabs than places, the last place opens a sheet that holds the rest. */
export const splitTabs = <Tab>(tabs: Tab[]) => {
  const visibleCount = tabs.length > MAX_TABS_COUNT ? MAX_TABS_COUNT - 1 : tabs.length;
  return {visible: tabs.slice(0, visibleCount), hidden: tabs.slice(visibleCount)};
};

export const sumBadges = (badges: unknown[]) =>
  badges.reduce<number>((sum, badge) => sum + (Number(badge) || 0), 0);
