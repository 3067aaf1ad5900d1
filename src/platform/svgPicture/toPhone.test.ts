/*
 * Runs markup through the library's real parser with `toPhone` applied, and checks which elements,
 * attributes and sizes are left. Most tests look at the children of a wrapping `svg`; the one on
 * sizes looks at the root itself.
 */
import {parse, type XmlAST} from 'react-native-svg';
import {toPhone} from './toPhone';

const read = (markup: string) => {
  // Filled before `parse` returns, since that calls the function with the finished root.
  let children: (XmlAST | string)[] = [];
  parse(`<svg>${markup}</svg>`, element => {
    const root = toPhone(element);
    children = [...(root.children as XmlAST[])];
    return root;
  });
  return children;
};

it('shows what was typed, in the upright typeface', () => {
  const [text] = read(
    '<text font-family="Mr Dafoe" font-style="italic">Smith &#38; S&#xf6;n &lt;3</text>',
  ) as XmlAST[];
  expect(text.children).toEqual(['Smith & Sön <3']);
  expect(text.props).toEqual({fontFamily: 'Mr Dafoe'});
});

it('leaves out what a phone would stumble over', () => {
  // The two that stay are the first and the last: a path without `d` counts as empty path data,
  // which is allowed.
  const paths = read('<path d="M1 2.5 L-3,4e1 z"/><path d="M1 NaN"/><path d="undefined"/><path/>');
  expect(paths).toHaveLength(2);
  const others = read(
    '<g id="a"><use href="#a"/></g><image href="https://a.example/seen.png"/><circle r="1"/>',
  ) as XmlAST[];
  // The `use` inside the group is dropped, which leaves the group with no children.
  expect(others.map(({tag, children}) => [tag, children.length])).toEqual([
    ['g', 0],
    ['circle', 0],
  ]);
});

it.each([
  ['a length that is none', '<rect x="abc" width="5"/>', {width: 5}],
  ['words that no phone knows', '<text text-anchor="left" font-weight="fat">A</text>', {}],
  ['handlers and names', '<path d="M1 1" onLayout="x" ref="x" id="x"/>', {d: 'M1 1'}],
  ['points that are no pairs', '<polygon points="1 2 3" fill="red"/>', {fill: 'red'}],
  ['the same in a style', '<path style="stroke:#123;stroke-width:abc"/>', {stroke: '#123'}],
])('leaves out %s', (_, markup, props) => {
  expect((read(markup) as XmlAST[])[0].props).toEqual(props);
});

it('stays within what a phone can hold', () => {
  const sizeOf = (attributes: string) => {
    const {width, height} = parse(`<svg ${attributes}/>`, toPhone)?.props ?? {};
    return [width, height];
  };
  expect(sizeOf('width="300" height="100"')).toEqual([300, 100]);
  expect(sizeOf('width="99999" height="99999px"')).toEqual([2000, 500]);
  // A height of 98 asks for a width of 98 * 99999 / 1, which is cut to 2000.
  expect(sizeOf('viewBox="0 0 99999 1"')).toEqual([2000, 98]);

  let deepest = read(`${'<g>'.repeat(9999)}${'</g>'.repeat(9999)}`) as XmlAST[];
  let levels = 0;
  for (; deepest.length > 0; levels++) {
    deepest = deepest[0].children as XmlAST[];
  }
  // The root is level 0, and an element at level 20 loses its children, so groups 1 to 20 remain.
  expect(levels).toBe(20);
});
