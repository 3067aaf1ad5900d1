/** How a form opens: one question a screen, or all on one. */
export const formViewModeTypes = {default: 0, listView: 1} as const;
