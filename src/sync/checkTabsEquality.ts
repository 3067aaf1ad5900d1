/** A record fits when none of its tabs is missing among the chosen ones; one without tabs fits always. */
export const checkTabsEquality = (
  tabsIds: readonly number[] | null | undefined,
  selectedTabs: readonly number[],
): boolean => (tabsIds ?? []).every(id => selectedTabs.includes(id));
