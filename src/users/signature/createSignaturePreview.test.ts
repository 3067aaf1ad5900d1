/*
 * Pins the exact markup, so a changed attribute or escape fails here.
 */
import {createSignaturePreview} from './createSignaturePreview';

it('writes the text into the markup that forms expect, and nothing else', () => {
  // The escapes are decimal character codes: 60 and 62 for the angle brackets, 38 for the
  // ampersand.
  expect(createSignaturePreview('<b>Ann</b> & Co')).toBe(
    '<svg xmlns="http://www.w3.org/2000/svg" height="100" width="300"><text fill="black" font-family="Mr Dafoe" font-style="italic" font-size="20" x="50%" y="55%" text-anchor="middle">&#60;b&#62;Ann&#60;/b&#62; &#38; Co</text></svg>',
  );
});
