// The edition for browsers that are a few years old: nobody updates one on a roof.
import {
  GlobalWorkerOptions,
  getDocument,
  type PDFDocumentProxy,
} from 'pdfjs-dist/legacy/build/pdf.mjs';
import {letZoom} from './letZoom.web';

const LONGEST_FETCH = 60_000;
const PAUSE_BEFORE_RETRY = 2000;

/**
 * The part that browsers run beside the page; the build puts it there, out of the same package. The
 * library would fetch it with the first document, and open none any more if that failed.
 */
const fetchWorker = async () => {
  try {
    const signal = AbortSignal.timeout(LONGEST_FETCH);
    const worker = await (await fetch('/pdf.worker.min.mjs', {signal})).blob();
    if (!worker.type.includes('javascript')) {
      throw new Error(`Some page of the network came instead: ${worker.type}`);
    }
    GlobalWorkerOptions.workerSrc = URL.createObjectURL(worker);
  } catch (error) {
    console.warn('The reader of documents did not come', error);
    await new Promise(resolve => setTimeout(resolve, PAUSE_BEFORE_RETRY));
  }
};

const fetchedAhead = fetchWorker();

const waitForWorker = async (signal: AbortSignal) => {
  await fetchedAhead;
  while (!GlobalWorkerOptions.workerSrc) {
    signal.throwIfAborted();
    await fetchWorker();
  }
};

/** Phones' browsers give a canvas no more points than this. */
const MOST_POINTS = 16_000_000;

const drawPage = async (pdf: PDFDocumentProxy, number: number, sheet: HTMLElement) => {
  const page = await pdf.getPage(number);
  const {width, height} = page.getViewport({scale: 1});
  sheet.style.aspectRatio = `${width} / ${height}`;
  const canvas = document.createElement('canvas');
  canvas.style.cssText = 'display: block; width: 100%; height: 100%';
  const wanted = (sheet.clientWidth / width) * Math.max(devicePixelRatio, 2);
  const viewport = page.getViewport({
    scale: Math.min(wanted, Math.sqrt(MOST_POINTS / (width * height))),
  });
  canvas.width = viewport.width;
  canvas.height = viewport.height;
  await page.render({canvas, viewport}).promise;
  return canvas;
};

const makeSheet = (number: number, count: number, ratio: string) => {
  const sheet = document.createElement('div');
  sheet.setAttribute('role', 'img');
  sheet.setAttribute('aria-label', `Page ${number} of ${count}`);
  sheet.style.cssText = `margin: 0 0 2.5%; background: #fff; aspect-ratio: ${ratio}`;
  return sheet;
};

/** Fills the box with the document's pages and scrolls to one of them. */
export const showDocument = async (
  box: HTMLElement,
  url: string,
  firstShown: number,
  signal: AbortSignal,
) => {
  await waitForWorker(signal);
  signal.throwIfAborted();
  const loading = getDocument({url});
  signal.addEventListener('abort', () => void loading.destroy());
  const pdf = await loading.promise;
  const {width, height} = (await pdf.getPage(1)).getViewport({scale: 1});
  signal.throwIfAborted();

  const sheets = Array.from({length: pdf.numPages}, (_, index) =>
    makeSheet(index + 1, pdf.numPages, `${width} / ${height}`),
  );
  const paper = document.createElement('div');
  paper.append(...sheets);
  box.replaceChildren(paper);
  sheets[firstShown - 1]?.scrollIntoView();

  /** The pages near the window, and how wide each was when it was drawn last. */
  const near = new Map<HTMLDivElement, number>();
  const draw = async (sheet: HTMLDivElement) => {
    const drawnWidth = sheet.clientWidth;
    if (near.get(sheet) === drawnWidth) {
      return;
    }
    near.set(sheet, drawnWidth);
    try {
      const canvas = await drawPage(pdf, sheets.indexOf(sheet) + 1, sheet);
      if (near.get(sheet) === drawnWidth) {
        sheet.replaceChildren(canvas);
      }
    } catch (error) {
      if (!signal.aborted) {
        console.warn('A page of a document is damaged', error);
      }
    }
  };

  const inSight = new IntersectionObserver(
    entries => {
      for (const {target, isIntersecting} of entries) {
        const sheet = target as HTMLDivElement;
        if (isIntersecting) {
          void draw(sheet);
        } else {
          // A long document would fill the memory.
          near.delete(sheet);
          sheet.replaceChildren();
        }
      }
    },
    {root: box, rootMargin: '100%'},
  );
  for (const sheet of sheets) {
    inSight.observe(sheet);
  }
  signal.addEventListener('abort', () => inSight.disconnect());

  const drawFiner = () => {
    for (const sheet of near.keys()) {
      void draw(sheet);
    }
  };
  letZoom(box, paper, drawFiner, signal);
};
