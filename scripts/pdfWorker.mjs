import {copyFileSync} from 'node:fs';
import {join} from 'node:path';
import {root} from './run.mjs';

/**
 * The part of the PDF reader that browsers run beside the page. It has to be a file of its own, and
 * of the same version as the rest.
 */
export const copyPdfWorker = () => {
  const name = 'pdf.worker.min.mjs';
  copyFileSync(
    join(root, 'node_modules/pdfjs-dist/legacy/build', name),
    join(root, 'public', name),
  );
};
