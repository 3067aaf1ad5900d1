import {getElementsArray, getLinkAddress} from './getElementsArray';

const linksOf = (text: string) =>
  getElementsArray(text)
    .filter(({kind}) => kind !== 'text')
    .map(getLinkAddress);

it('splits a text into plain pieces and links', () => {
  expect(getElementsArray('Call +1 (555) 010-0199 now')).toEqual([
    {kind: 'text', text: 'Call '},
    {kind: 'phone', text: '+1 (555) 010-0199'},
    {kind: 'text', text: ' now'},
  ]);
  expect(getElementsArray('')).toEqual([{kind: 'text', text: ''}]);
});

it.each([
  [
    'Write to ann@example.org or bob@example.org',
    ['mailto:ann@example.org', 'mailto:bob@example.org'],
  ],
  // Begins like a phone number, but is none
  ['2024team@example.org', ['mailto:2024team@example.org']],
  ['built in 2024', ['tel:2024']],
  ['see example.org/a?b=1#c there', ['https://example.org/a?b=1#c']],
  ['see HTTPS://Example.org/a', ['HTTPS://Example.org/a']],
  // A scheme in the middle of a word
  ['(xhttp://example.org)', ['http://example.org)']],
  ['12 apples, 3 pears', []],
])('%s', (text, addresses) => {
  expect(linksOf(text)).toEqual(addresses);
});

it('searches a very long word quickly', () => {
  const start = performance.now();
  expect(linksOf(`${'a'.repeat(200_000)} ann@example.org`)).toEqual(['mailto:ann@example.org']);
  expect(performance.now() - start).toBeLessThan(1000);
});
