import {getPositionAfterDrag, getSheetPositions} from './sheetPositions';

test('a closed sheet shows its buttons, an open one leaves the stage in sight where there is room', () => {
  const upright = getSheetPositions(800, {top: 40, bottom: 30});
  expect(upright).toEqual({opened: 219, closed: 686, hidden: 800});
  expect(getSheetPositions(450, {top: 0, bottom: 0}).opened).toBe(0);
});

test('a short pull springs back, a long one goes on', () => {
  const positions = {opened: 200, closed: 700, hidden: 800};
  const after = (start: number, end: number) => getPositionAfterDrag(positions, start, end);
  expect([after(700, 551), after(700, 550)]).toEqual([700, 200]);
  expect([after(200, 349), after(200, 350)]).toEqual([200, 700]);
  expect(after(700, 700)).toBe(700);
});
