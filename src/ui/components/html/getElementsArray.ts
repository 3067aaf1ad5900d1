export type TextElement = {
  kind: 'text' | 'email' | 'phone' | 'web';
  text: string;
};

/**
 * E-mail address, phone number or web address, in this order of preference. Addresses are looked
 * for only where a run of their characters begins: within a long run each further start would be
 * searched in vain, and one long message could hold the screen for seconds.
 */
const LINK = new RegExp(
  [
    '(?<email>(?<![a-z0-9._%+-])[a-z0-9._%+-]+@[a-z0-9.-]+\\.[a-z]{2,})',
    '(?<phone>[+(\\d][\\d+()\\x20-.]{2,16}[+(\\d])',
    "(?<web>(?:https?://|(?<![\\w.-]))[\\w.-]+\\.[\\w.-]+[\\w\\-.~:/?#[\\]@!$&'()*+,;=]+)",
  ].join('|'),
  'i',
);

/** Splits a text into plain pieces and links. A plain piece stands before each link and at the end. */
export const getElementsArray = (text: string): TextElement[] => {
  const elements: TextElement[] = [];
  let rest = String(text ?? '');
  for (let match = LINK.exec(rest); match; match = LINK.exec(rest)) {
    const {email, phone} = match.groups ?? {};
    const kind = email ? 'email' : phone ? 'phone' : 'web';
    elements.push({kind: 'text', text: rest.slice(0, match.index)}, {kind, text: match[0]});
    rest = rest.slice(match.index + match[0].length);
  }
  return [...elements, {kind: 'text', text: rest}];
};

/** A link opens as what it was recognised as, whatever else it begins like. */
export const getLinkAddress = ({kind, text}: TextElement): string => {
  switch (kind) {
    case 'email':
      return `mailto:${text}`;
    case 'phone':
      return `tel:${text}`;
    default:
      return /^https?:\/\//i.test(text) ? text : `https://${text}`;
  }
};
