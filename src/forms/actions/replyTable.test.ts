import {getCellColor, getCellText, getColumns, getRow} from './replyTable';

it('puts each value under its own name, and gives later names columns of their own', () => {
  const records = [
    {A: 1, B: 'x'},
    {B: 'y', A: 2, C: 3},
  ];
  const columns = getColumns(records);
  expect(columns).toEqual(['A', 'B', 'C']);
  expect(records.map(getRow(columns))).toEqual([
    [1, 'x', undefined],
    [2, 'y', 3],
  ]);
});

it.each([
  ['#ff0000', '#ff0000', '#ff0000'],
  ['0xABC', '#ABC', '0xABC'],
  ['rgba(0, 0, 0, 0.5)', 'rgba(0, 0, 0, 0.5)', 'rgba(0, 0, 0, 0.5)'],
  ['Valve #102', undefined, 'Valve #102'],
  ['#12345', undefined, '#12345'],
  [12, undefined, '12'],
  [true, undefined, ''],
  [null, undefined, ''],
])('%j is the colour %s or the text %s', (value, color, text) => {
  expect(getCellColor(value)).toBe(color);
  expect(getCellText(value)).toBe(text);
});
