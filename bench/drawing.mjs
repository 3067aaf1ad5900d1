import {buildClient} from '../scripts/build.mjs';
import {longestFrame, median} from './tools/measures.mjs';

const strokes = 30;
const longStrokes = 5;

/** Runs in each page before the client does: notes when something came over the hub. */
const watchHub = () => {
  window.WebSocket = class extends WebSocket {
    constructor(...address) {
      super(...address);
      this.addEventListener('message', ({data}) => {
        if (String(data).includes('"bareEvent"')) {
          requestAnimationFrame(() => {
            window.bareEventAt = Date.now();
          });
        }
      });
    }
  };
};

/** Runs in the watcher's page: when the next stroke shows. */
const nextStroke = () =>
  new Promise(resolve => {
    const count = () => document.querySelectorAll('polyline').length;
    const before = count();
    const observer = new MutationObserver(() => {
      if (count() > before) {
        observer.disconnect();
        requestAnimationFrame(() => resolve(Date.now()));
      }
    });
    observer.observe(document.body, {childList: true, subtree: true});
  });

/**
 * Runs in the page of whoever draws. The event leaves just before the stroke, so whatever else the
 * machine is doing holds up both. Each has its own beginning: neither pays for the other's request.
 */
const sendEventWithStroke = () => {
  const lift = () => {
    window.sentAt = Date.now();
    void fetch('/control/event', {
      method: 'POST',
      headers: {'Content-Type': 'application/json'},
      body: JSON.stringify({name: 'bareEvent', args: []}),
    });
    window.liftedAt = Date.now();
  };
  window.addEventListener('pointerup', lift, {capture: true});
};

const draw = async ({mouse}, moves) => {
  await mouse.move(60, 420);
  await mouse.down();
  for (let move = 0; move < moves; move += 1) {
    await mouse.move(60 + (move % 270), 420 + 40 * Math.sin(move / 9));
  }
};

/** Two people on one photo: a stroke of one, until the other sees it. */
export const measureStroke = async openClient => {
  const {openMedia} = await import('../journeys/harness/openMedia.ts');
  const client = await buildClient({appId: 'com.vorlan.react'});
  const open = async person => {
    const phone = await openClient(client);
    await phone.page.addInitScript(watchHub);
    await phone.page.reload();
    await openMedia(phone, person);
    await phone.press(/^Chimney with a crack/);
    await phone.control('Draw').waitFor();
    return phone;
  };
  const [ann, ben] = [await open('Ann Berger'), await open('Ben Okafor')];
  await ann.press('Draw');
  await ann.page.evaluate(sendEventWithStroke);

  // A screen shows things a frame at a time: only many strokes tell how long they take.
  const times = {stroke: [], event: []};
  for (let stroke = 0; stroke < strokes; stroke += 1) {
    const shown = ben.page.evaluate(nextStroke);
    await draw(ann.page, 10);
    await ann.page.mouse.up();
    const shownAt = await shown;
    const [sentAt, liftedAt] = await ann.page.evaluate(() => [window.sentAt, window.liftedAt]);
    await ben.page.waitForFunction(at => window.bareEventAt >= at, sentAt);
    times.stroke.push(shownAt - liftedAt);
    times.event.push((await ben.page.evaluate(() => window.bareEventAt)) - sentAt);
  }
  return [
    {
      name: 'a stroke until others see it / a bare event over the hub',
      ratio: median(times.stroke) / median(times.event),
      aim: 6,
    },
  ];
};

/** The least that can draw: a canvas with nothing else on its page. */
const showCanvas = () => {
  document.body.innerHTML = '<canvas width="390" height="844"></canvas>';
  const pen = document.querySelector('canvas').getContext('2d');
  window.onpointermove = ({clientX, clientY}) => {
    pen.lineTo(clientX, clientY);
    pen.stroke();
  };
};

export const measureDrawing = async openClient => {
  const {openMedia} = await import('../journeys/harness/openMedia.ts');
  const client = await buildClient({appId: 'com.vorlan.react'});
  const phone = await openClient(client);
  await openMedia(phone, 'Ann Berger');
  await phone.press(/^Broken tiles/);
  await phone.press('Draw');
  const canvas = await phone.context.newPage();
  await canvas.evaluate(showCanvas);

  const frames = {page: [], canvas: []};
  for (let stroke = 0; stroke < longStrokes; stroke += 1) {
    for (const [surface, page] of Object.entries({page: phone.page, canvas})) {
      await page.bringToFront();
      const longest = page.evaluate(longestFrame);
      await draw(page, 300);
      await page.mouse.up();
      frames[surface].push(await longest);
    }
  }
  return [
    {
      name: 'longest frame while drawing on a page / on an empty canvas',
      // The machine's own hiccups fall into some of the strokes, those of a slow page into all.
      ratio: Math.min(...frames.page) / Math.min(...frames.canvas),
      aim: 2,
    },
  ];
};
