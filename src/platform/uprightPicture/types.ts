/**
 * Draws a photo anew, turned as its orientation tag says. Gives the path of the new file, which has
 * no tags at all.
 */
export type DrawUpright = (path: string) => Promise<string>;
