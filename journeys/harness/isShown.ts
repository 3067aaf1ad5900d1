import type {Phone} from './phone';

/** Waits until the dot in the header says so. */
export const isShown = ({page}: Phone, mode: 'Online' | 'Offline') =>
  page.getByLabel(mode, {exact: true}).filter({visible: true}).first().waitFor();
