/** The pages and media folders of all sessions. */
export type Media = {pages: unknown[]; folders: unknown[]};

export const createMedia = (): Media => ({pages: [], folders: []});
