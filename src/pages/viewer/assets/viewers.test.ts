import {fitToWindow} from './fitToWindow';
import {answerMediaViewer} from './mediaViewerMessages';
import {enlarge, keepInSight, WHOLE} from './pageLook';
import {readWebAddress} from './readWebAddress';

const upright = {width: 400, height: 800};

it.each([
  ['wide', {width: 1600, height: 800}, {width: 400, height: 200}],
  ['tall', {width: 100, height: 1600}, {width: 50, height: 800}],
  ['without a size', {width: 0, height: null}, upright],
])('a %s page is as large as the window allows', (_, page, shown) => {
  expect(fitToWindow(upright, page)).toEqual(shown);
});

it('enlarges what is between the fingers, and keeps the page in the window', () => {
  const page = {width: 400, height: 300};
  const corner = {x: -200, y: -150};
  const enlarged = enlarge(WHOLE, 4, corner);
  expect(enlarged).toEqual({scale: 4, x: 600, y: 450});
  expect(keepInSight(enlarged, page, upright)).toEqual({scale: 4, x: 600, y: 200});
  expect(enlarge(enlarged, 0.1, corner).scale).toBe(1);
  expect(keepInSight({scale: 1, x: 50, y: -50}, page, upright)).toEqual({scale: 1, x: 0, y: -0});
});

const [dataAddress, assetList] = ['https://files/scan?sig=1', ['https://files/a']];

it.each([
  [
    '{"action":"typeIdentified"}',
    {dataAddress, assetList},
    {action: 'assetList', payload: assetList},
  ],
  ['{"action":"typeIdentified"}', {dataAddress}, {action: 'assetList'}],
  ['{"action":"pageLoaded"}', {dataAddress}, {action: 'dataUrl', payload: dataAddress}],
  ['{"action":"delete"}', {dataAddress}, undefined],
  ['no JSON', {dataAddress}, undefined],
  ['null', {dataAddress}, undefined],
])('answers %s of the media viewer', (message, page, answer) => {
  const text = answerMediaViewer(message, page);
  expect(text && JSON.parse(text)).toEqual(answer);
});

it.each([
  ['https://tours.example/show?m=attic', true, true],
  ['https://tours.example/show?m=', true, false],
  ['http://elsewhere.example/show?m=attic', true, false],
  ['javascript:alert(1)', false, false],
  ['tel:110', false, false],
  ['not an address', false, false],
  [null, false, false],
])('%s opens: %s, as a tour: %s', (text, opens, isTour) => {
  const read = readWebAddress(text, 'tours.example');
  expect([Boolean(read.address), read.isTour]).toEqual([opens, isTour]);
});
