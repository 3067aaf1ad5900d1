const scrolls = 3;
/** Points a frame: a strong fling of the thumb. */
const speed = 300;

/** Runs in the page: scrolls to the end, then up and down until enough frames have passed. */
const scrollThrough = async ({row, speed, minFrames, maxFrames}) => {
  let list = document.querySelector(`[aria-label^="${row}"]`);
  while (getComputedStyle(list).overflowY !== 'auto') {
    list = list.parentElement;
  }
  const nextFrame = () => new Promise(requestAnimationFrame);
  let last = await nextFrame();
  let longest = 0;
  let frames = 0;
  let step = speed;
  let hasReachedEnd = false;
  while (frames < (hasReachedEnd ? minFrames : maxFrames)) {
    const before = list.scrollTop;
    list.scrollTop += step;
    if (list.scrollTop === before) {
      step = -step;
      hasReachedEnd = true;
    }
    const now = await nextFrame();
    longest = Math.max(longest, now - last);
    last = now;
    frames += 1;
  }
  list.scrollTop = 0;
  return {longest, frames};
};

/** Of an odd number of times. */
export const median = times => times.sort((a, b) => a - b)[times.length >> 1];

/**
 * How the longest frame of a long list compares with that of a short one. `row`: how the names of
 * something in each row begin.
 */
export const compareScrolls = async (phones, row, maxFrames = Number.POSITIVE_INFINITY) => {
  const frames = {many: [], few: []};
  for (let scroll = 0; scroll < scrolls; scroll += 1) {
    let minFrames = 0;
    for (const [list, {page}] of Object.entries(phones)) {
      await page.bringToFront();
      const scrolled = await page.evaluate(scrollThrough, {row, speed, minFrames, maxFrames});
      minFrames = scrolled.frames;
      frames[list].push(scrolled.longest);
    }
  }
  // The machine's own hiccups fall into some of the scrolls, those of a slow list into all.
  return Math.min(...frames.many) / Math.min(...frames.few);
};

/** Runs in the page: the longest frame until the finger is lifted. */
export const longestFrame = async () => {
  let isDown = true;
  window.addEventListener(
    'pointerup',
    () => {
      isDown = false;
    },
    {once: true},
  );
  const nextFrame = () => new Promise(requestAnimationFrame);
  let last = await nextFrame();
  let longest = 0;
  while (isDown) {
    const now = await nextFrame();
    longest = Math.max(longest, now - last);
    last = now;
  }
  return longest;
};
