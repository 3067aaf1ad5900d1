/** How a signature was made, by the service's codes. The app makes the first kind only. */
export const SignatureType = {Text: 1, Drawing: 2} as const;

const escapeText = (text: string) =>
  text.replace(/[&<>]/g, character => `&#${character.charCodeAt(0)};`);

/**
 * The typed text as an SVG document in a script typeface. The service keeps this text and shows it
 * in forms, so it stays as it is.
 */
export const createSignaturePreview = (text: string) =>
  [
    '<svg xmlns="http://www.w3.org/2000/svg" height="100" width="300">',
    '<text fill="black" font-family="Mr Dafoe" font-style="italic" font-size="20" x="50%" y="55%" text-anchor="middle">',
    escapeText(text),
    '</text></svg>',
  ].join('');
