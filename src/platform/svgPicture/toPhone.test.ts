import {parse, type XmlAST} from 'react-native-svg';
import {toPhone} from './toPhone';

const read = (markup: string) => {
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
  const paths = read('<path d="M1 2.5 L-3,4e1 z"/><path d="M1 NaN"/><path d="undefined"/><path/>');
  expect(paths).toHaveLength(2);
  const others = read(
    '<g id="a"><use href="#a"/></g><image href="https://a.example/seen.png"/><circle r="1"/>',
  ) as XmlAST[];
  expect(others.map(({tag, children}) => [tag, children.length])).toEqual([
    ['g', 0],
    ['circle', 0],
  ]);
});
