/**
 * Draws each edition's landing picture, logo, icon and the sign of its notices:
 * `node assets/draw.mjs`.
 * The pictures are committed; run this only after changing a drawing.
 */
import {mkdirSync, writeFileSync} from 'node:fs';
import {chromium} from 'playwright-core';
import {findBrowser} from '../scripts/browser.mjs';

/**
 * All three scenes use this accent for a spot of light; the signs take only the colours passed to
 * them.
 */
const sunlight = '#FFB547';

/**
 * Both palettes need the same five keys: the scenes take them apart by name, and a missing one
 * would end up in the SVG as the text "undefined".
 */
const blue = {deep: '#005F94', main: '#0089CF', soft: '#7CC6EA', pale: '#CBE8F7', air: '#E9F6FC'};
const navy = {deep: '#12344a', main: '#1b4965', soft: '#62A0BD', pale: '#BFD9E4', air: '#E8F1F5'};

/** Three roofs under the sun, one of them in the viewfinder. */
const roofs = ({deep, main, soft, pale, air}) => `
  <clipPath id="round"><circle cx="360" cy="390" r="330"/></clipPath>
  <circle cx="360" cy="390" r="330" fill="${air}"/>
  <circle cx="500" cy="235" r="62" fill="${sunlight}"/>
  <g clip-path="url(#round)">
    <path d="M0 520 L210 330 L430 520 V760 H0 Z" fill="${pale}"/>
    <path d="M300 560 L540 360 L760 560 V760 H300 Z" fill="${soft}"/>
    <path d="M90 610 L350 400 L610 610 V760 H90 Z" fill="${main}"/>
    <path d="M350 400 L610 610 V760 H350 Z" fill="${deep}"/>
    <g fill="${air}" opacity="0.9">
      <path d="M226 560 l52 -42 v44 l-52 42 z"/><path d="M288 510 l52 -42 v44 l-52 42 z"/>
      <path d="M226 620 l52 -42 v44 l-52 42 z"/><path d="M288 570 l52 -42 v44 l-52 42 z"/>
    </g>
  </g>
  <g fill="none" stroke="white" stroke-width="14" stroke-linecap="round" stroke-linejoin="round">
    <path d="M186 496 v-46 h46 M334 450 h46 v46 M380 598 v46 h-46 M232 644 h-46 v-46"/>
  </g>
  <circle cx="380" cy="450" r="34" fill="${sunlight}"/>
  <path d="M365 451 l11 11 l20 -22" fill="none" stroke="white" stroke-width="9"
    stroke-linecap="round" stroke-linejoin="round"/>`;

/**
 * x and y give the left corner of the top face, and the block is 180 wide. For block(270, 250,
 * 150) the top spans 270 to 450, and the front edge runs at x 360 from y 302 down to 452. SVG
 * paints later shapes over earlier ones, so blocks that stand further in front have to be drawn
 * later.
 */
const block = (x, y, height, {left, right, top}) => `
  <path d="M${x} ${y} l90 52 v${height} l-90 -52 z" fill="${left}"/>
  <path d="M${x + 90} ${y + 52} l90 -52 v${height} l-90 52 z" fill="${right}"/>
  <path d="M${x} ${y} l90 -52 l90 52 l-90 52 z" fill="${top}"/>`;

/** Blocks of a plant seen from above, linked by the people who look at them. */
const plant = ({deep, main, soft, pale, air}) => `
  <path d="M360 60 L646 225 V555 L360 720 L74 555 V225 Z" fill="${air}" stroke="${air}"
    stroke-width="40" stroke-linejoin="round"/>
  ${block(270, 250, 150, {left: soft, right: main, top: pale})}
  ${block(150, 380, 90, {left: main, right: deep, top: soft})}
  ${block(390, 340, 130, {left: main, right: deep, top: soft})}
  ${block(270, 490, 70, {left: soft, right: main, top: pale})}
  <g fill="none" stroke="${sunlight}" stroke-width="8" stroke-linecap="round" stroke-dasharray="2 20">
    <path d="M360 185 Q490 170 480 270 M360 185 Q230 190 240 310"/>
  </g>
  <g stroke="white" stroke-width="10">
    <circle cx="360" cy="185" r="34" fill="${sunlight}"/>
    <circle cx="480" cy="290" r="24" fill="${main}"/>
    <circle cx="240" cy="330" r="24" fill="${main}"/>
  </g>`;

/** A heart that beats within a calm circle, and somebody near on each side. */
const care = ({deep, main, soft, pale, air}) => `
  <circle cx="360" cy="390" r="330" fill="${air}"/>
  <circle cx="360" cy="390" r="248" fill="${pale}"/>
  <path d="M360 590 C150 450 190 250 300 250 C335 250 355 275 360 300 C365 275 385 250 420 250
    C530 250 570 450 360 590 Z" fill="${main}"/>
  <path d="M360 590 C570 450 530 250 420 250 C385 250 365 275 360 300 Z" fill="${deep}"/>
  <path d="M70 420 H262 L296 350 L346 486 L388 382 L410 420 H650" fill="none" stroke="white"
    stroke-width="15" stroke-linecap="round" stroke-linejoin="round"/>
  <g stroke="${air}" stroke-width="12">
    <circle cx="112" cy="420" r="44" fill="${soft}"/>
    <circle cx="608" cy="420" r="44" fill="${sunlight}"/>
  </g>
  <circle cx="520" cy="170" r="22" fill="${soft}"/><circle cx="186" cy="606" r="16" fill="${sunlight}"/>`;

/** Signs are drawn in a square of 100. */
const roofSign = (front, shade) => `
  <path d="M12 52 L50 20 L88 52" fill="none" stroke="${front}" stroke-width="12"
    stroke-linecap="round" stroke-linejoin="round"/>
  <circle cx="50" cy="64" r="19" fill="${shade}"/><circle cx="50" cy="64" r="8" fill="${front}"/>`;
/**
 * The faces don't touch: the gap of 10 between the left and right one lets the background through
 * and draws the cube's edges without a line of its own.
 */
const plantSign = (front, shade) => `
  <path d="M50 12 L84 31 L50 50 L16 31 Z" fill="${front}"/>
  <path d="M16 43 L45 59 V90 L16 74 Z" fill="${shade}"/>
  <path d="M84 43 L55 59 V90 L84 74 Z" fill="${front}"/>`;
/**
 * The shade is a line painted across the front here, not a part beside or beneath it as in the
 * other signs.
 */
const careSign = (front, shade) => `
  <path d="M50 88 C4 56 14 18 36 18 C44 18 49 24 50 30 C51 24 56 18 64 18 C86 18 96 56 50 88 Z"
    fill="${front}"/>
  <path d="M18 52 H38 L45 38 L55 64 L62 52 H82" fill="none" stroke="${shade}" stroke-width="6"
    stroke-linecap="round" stroke-linejoin="round"/>`;

/**
 * Each key is an application identifier and also the folder its pictures go to, where
 * app.config.ts looks for the icon. nameWidth is set by hand to fit the name, so a new name needs
 * a new width.
 */
const editions = {
  'com.vorlan.react': {
    name: 'Quillora',
    nameWidth: 325,
    colours: blue,
    scene: roofs,
    sign: roofSign,
  },
  'com.pexar.view': {
    name: 'RazodOrod',
    nameWidth: 460,
    colours: blue,
    scene: plant,
    sign: plantSign,
  },
  'com.vorlan.quillora.health': {
    name: 'Quillora Health',
    nameWidth: 612,
    colours: navy,
    scene: care,
    sign: careSign,
  },
};

/**
 * Turns an edition into its pictures. The logo's textLength forces the name into nameWidth
 * whatever font is found: with 325 the picture is 470 wide and the text runs from 138 to 463. The
 * icon's sign is 600 wide after scaling, and 212 on each side fills up the 1024.
 */
const drawings = ({name, nameWidth, colours, scene, sign}) => {
  // On the white ground of a logo the care sign's line is white, so it looks cut out of the heart.
  // The other signs set their shade next to white, where it has to be a colour.
  const signOnWhite =
    scene === care ? sign(colours.main, 'white') : sign(colours.main, colours.soft);
  // The keys become the file names, and each drawing holds only what goes inside the svg element.
  return {
    landing: {width: 720, height: 780, drawing: scene(colours)},
    logo: {
      width: 145 + nameWidth,
      height: 150,
      drawing: `<g transform="translate(0 15) scale(1.2)">${signOnWhite}</g>
        <text x="138" y="103" textLength="${nameWidth}" fill="${colours.deep}" font-size="84"
          font-weight="bold" font-family="Liberation Sans, Arial, Helvetica">${name}</text>`,
    },
    icon: {
      width: 1024,
      height: 1024,
      drawing: `<rect width="1024" height="1024" fill="${colours.main}"/>
        <g transform="translate(212 212) scale(6)">${sign('white', colours.soft)}</g>`,
    },
    // Android paints the shape itself: only what is transparent counts.
    notice: {width: 100, height: 100, drawing: sign('white', 'rgb(255 255 255 / 0.5)')},
  };
};

/**
 * playwright-core brings no browser of its own, so the path to an installed one must be given.
 */
const browser = await chromium.launch({executablePath: findBrowser()});
/**
 * One page serves all pictures in turn. Each setContent replaces the whole document, so an id such
 * as "round" can't clash with that of another picture.
 */
const page = await browser.newPage();
for (const [id, edition] of Object.entries(editions)) {
  // With recursive set, a folder that is there already is no error. Paths are relative to this
  // module, not to the directory the command is run in.
  mkdirSync(new URL(`${id}/`, import.meta.url), {recursive: true});
  for (const [picture, {width, height, drawing}] of Object.entries(drawings(edition))) {
    // A screenshot covers just the viewport, so this has to match the picture's size first.
    await page.setViewportSize({width, height});
    // Without these styles the body's default margin would shift the drawing and cut it off at the
    // right and bottom.
    await page.setContent(`<style>body {margin: 0} svg {display: block}</style>
      <svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}">${drawing}</svg>`);
    const file = new URL(`${id}/${picture}.png`, import.meta.url);
    // What the drawing leaves bare stays transparent; by default the browser would fill it with
    // white.
    writeFileSync(file, await page.screenshot({omitBackground: true}));
  }
}
// An open browser would keep the script from ending.
await browser.close();
