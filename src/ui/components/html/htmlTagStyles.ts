import type {MixedStyleDeclaration} from '@native-html/render';

const margins = (size: number): MixedStyleDeclaration => ({marginTop: size, marginBottom: size});

const line: MixedStyleDeclaration = {borderWidth: 1, borderStyle: 'solid', borderColor: '#ccc'};

const cell: MixedStyleDeclaration = {...line, padding: 5};

/** The look that documents have in browsers, where it isn't the renderer's own. */
export const getTagStyles = (width: number): Record<string, MixedStyleDeclaration> => ({
  body: {width, fontSize: 16},
  h1: margins(21.44),
  h2: margins(19.92),
  h3: margins(18.72),
  h4: margins(21.28),
  h5: margins(22.18),
  h6: margins(24.98),
  p: margins(16),
  hr: line,
  code: {
    backgroundColor: '#e8e8e8',
    borderRadius: 5,
    paddingVertical: 2,
    paddingHorizontal: 4,
  },
  table: line,
  td: cell,
  th: cell,
});
