/** What the screen lists. The values are shown as they stand. */
export enum SessionsDisplayOptions {
  Main = 'Main',
  Trash = 'Trash',
}
