// The edition for browsers that are a few years old: nobody updates one on a roof.
import {
  GlobalWorkerOptions,
  getDocument,
  type PDFDocumentProxy,
} from 'pdfjs-dist/legacy/build/pdf.mjs';

// The build puts it there, out of the same package.
GlobalWorkerOptions.workerSrc = '/pdf.worker.min.mjs';

const drawPage = async (pdf: PDFDocumentProxy, number: number, sheet: HTMLElement) => {
  const page = await pdf.getPage(number);
  const {width, height} = page.getViewport({scale: 1});
  sheet.style.aspectRatio = `${width} / ${height}`;
  const canvas = document.createElement('canvas');
  canvas.style.cssText = 'display: block; width: 100%; height: 100%';
  const viewport = page.getViewport({
    scale: (sheet.clientWidth / width) * Math.max(devicePixelRatio, 2),
  });
  canvas.width = viewport.width;
  canvas.height = viewport.height;
  await page.render({canvas, viewport}).promise;
  sheet.replaceChildren(canvas);
};

/** Fills the box with the document's pages and scrolls to one of them. */
export const showDocument = async (
  box: HTMLElement,
  url: string,
  firstShown: number,
  signal: AbortSignal,
) => {
  const loading = getDocument({url});
  signal.addEventListener('abort', () => void loading.destroy());
  const pdf = await loading.promise;
  const {width, height} = (await pdf.getPage(1)).getViewport({scale: 1});
  signal.throwIfAborted();

  const sheets = Array.from({length: pdf.numPages}, (_, index) => {
    const sheet = document.createElement('div');
    sheet.setAttribute('role', 'img');
    sheet.setAttribute('aria-label', `Page ${index + 1} of ${pdf.numPages}`);
    sheet.style.cssText = `margin: 0 0 10px; background: #fff; aspect-ratio: ${width} / ${height}`;
    return sheet;
  });
  box.replaceChildren(...sheets);
  sheets[firstShown - 1]?.scrollIntoView();

  const inSight = new IntersectionObserver(
    entries => {
      for (const {target, isIntersecting} of entries) {
        if (isIntersecting) {
          inSight.unobserve(target);
          const sheet = target as HTMLDivElement;
          drawPage(pdf, sheets.indexOf(sheet) + 1, sheet).catch(
            error => signal.aborted || console.warn('A page of a document is damaged', error),
          );
        }
      }
    },
    {root: box, rootMargin: '100%'},
  );
  for (const sheet of sheets) {
    inSight.observe(sheet);
  }
  signal.addEventListener('abort', () => inSight.disconnect());
};
