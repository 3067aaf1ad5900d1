/** Copies a file of the app among the user's own pictures and films. */
export type SaveToGallery = (path: string) => Promise<void>;
