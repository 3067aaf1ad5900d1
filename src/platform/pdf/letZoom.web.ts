const LARGEST = 8;
/** So long the fingers rest before the pages are drawn anew. */
const PAUSE = 250;

type Point = {x: number; y: number};

const middleOf = ([one, other]: TouchList): Point => ({
  x: (one.clientX + other.clientX) / 2,
  y: (one.clientY + other.clientY) / 2,
});
const distanceOf = ([one, other]: TouchList) =>
  Math.hypot(one.clientX - other.clientX, one.clientY - other.clientY);

/**
 * Two fingers, two taps and the wheel with the control key enlarge the paper in its box. A phone that
 * is turned keeps its place.
 */
export const letZoom = (
  box: HTMLElement,
  paper: HTMLElement,
  onNewSize: () => void,
  signal: AbortSignal,
) => {
  let zoom = 1;
  /** What the user looks at, as a share of the paper, and how wide the box was then. */
  let sight = {x: 0, y: 0, width: box.clientWidth};
  let timer: ReturnType<typeof setTimeout> | undefined;

  /** Of something enlarged the middle counts, else the beginning. */
  const getSpot = (): Point =>
    zoom > 1 ? {x: box.clientWidth / 2, y: box.clientHeight / 2} : {x: 0, y: 0};
  const readSight = () => {
    const spot = getSpot();
    sight = {
      x: (box.scrollLeft + spot.x) / paper.offsetWidth,
      y: (box.scrollTop + spot.y) / paper.offsetHeight,
      width: box.clientWidth,
    };
  };
  const drawSoon = () => {
    clearTimeout(timer);
    timer = setTimeout(onNewSize, PAUSE);
  };

  /** What was at one place of the window is at the other one then. */
  const enlarge = (times: number, from: Point, to: Point = from) => {
    const {left, top} = box.getBoundingClientRect();
    const x = (box.scrollLeft + from.x - left) / paper.offsetWidth;
    const y = (box.scrollTop + from.y - top) / paper.offsetHeight;
    zoom = Math.min(Math.max(zoom * times, 1), LARGEST);
    paper.style.width = `${zoom * 100}%`;
    box.scrollLeft = x * paper.offsetWidth - (to.x - left);
    box.scrollTop = y * paper.offsetHeight - (to.y - top);
    readSight();
    drawSoon();
  };

  let last: {middle: Point; distance: number} | undefined;
  const startPinch = ({touches}: TouchEvent) => {
    last =
      touches.length === 2 ? {middle: middleOf(touches), distance: distanceOf(touches)} : undefined;
  };
  const pinch = (event: TouchEvent) => {
    if (last && event.touches.length === 2) {
      event.preventDefault();
      const now = {middle: middleOf(event.touches), distance: distanceOf(event.touches)};
      enlarge(now.distance / last.distance, last.middle, now.middle);
      last = now;
    }
  };
  const wheel = (event: WheelEvent) => {
    if (event.ctrlKey) {
      event.preventDefault();
      enlarge(Math.exp(-event.deltaY / 200), {x: event.clientX, y: event.clientY});
    }
  };
  const tapTwice = ({clientX: x, clientY: y}: MouseEvent) =>
    enlarge(zoom > 1 ? 1 / zoom : 3, {x, y});

  box.addEventListener('touchstart', startPinch, {signal});
  box.addEventListener('touchend', startPinch, {signal});
  box.addEventListener('touchmove', pinch, {signal, passive: false});
  box.addEventListener('wheel', wheel, {signal, passive: false});
  box.addEventListener('dblclick', tapTwice, {signal});
  // A phone that is being turned scrolls by itself, too.
  box.addEventListener('scroll', () => box.clientWidth === sight.width && readSight(), {signal});

  readSight();
  const turned = new ResizeObserver(() => {
    const spot = getSpot();
    box.scrollTo(sight.x * paper.offsetWidth - spot.x, sight.y * paper.offsetHeight - spot.y);
    readSight();
    drawSoon();
  });
  turned.observe(box);
  signal.addEventListener('abort', () => {
    turned.disconnect();
    clearTimeout(timer);
  });
};
