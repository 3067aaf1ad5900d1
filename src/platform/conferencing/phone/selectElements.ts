/*
 * Finds elements of an XML tree by tag, attribute values and child or descendant steps. `parse`
 * turns the selector into steps, and `selectElements` goes through them from the root, each step
 * searching below what the one before has found.
 */
import type {Document, Element, Node} from '@xmldom/xmldom';

type Step = {isChild: boolean; tag: string; attributes: [name: string, value: string][]};

/**
 * Sticky, so each match begins where the last ended, and `parse` has to reset `lastIndex` first.
 * All parts are optional: an empty match means text that it can't read, such as `*`.
 */
const step = /(>|\s)?\s*([\w:-]*)((?:\[[^\]]+\])*)/y;
const attribute = /\[(?:\*\|)?([\w:-]+)=["']([^"']*)["']\]/g;

/** "content[name='video']>transport", with or without ":scope" before it: the library asks nothing else. */
const parse = (selector: string) => {
  const steps: Step[] = [];
  const text = selector.replace(/^:scope/, '');
  step.lastIndex = 0;
  while (step.lastIndex < text.length) {
    const [found, combinator, tag, conditions] = step.exec(text) ?? [''];
    if (!found) {
      throw new SyntaxError(`"${selector}" selects nothing here.`);
    }
    const attributes = [...conditions.matchAll(attribute)];
    steps.push({
      isChild: combinator === '>',
      tag,
      attributes: attributes.map(([, name, value]) => [name, value]),
    });
  }
  return steps;
};

const isElement = (node: Node): node is Element => node.nodeType === 1;

const childrenOf = (parent: Node) => Array.from(parent.childNodes).filter(isElement);

/**
 * A child comes before its own descendants, which gives the order of the text.
 */
const descendantsOf = (parent: Node): Element[] =>
  childrenOf(parent).flatMap(child => [child, ...descendantsOf(child)]);

/** In the order of the text. */
export const selectElements = (root: Element | Document, selector: string): Element[] =>
  parse(selector).reduce<Node[]>(
    (parents, {isChild, tag, attributes}) => {
      const found = parents
        .flatMap(isChild ? childrenOf : descendantsOf)
        .filter(
          element =>
            (!tag || element.tagName === tag) &&
            attributes.every(([name, value]) => element.getAttribute(name) === value),
        );
      // With one `a` inside another, `a b` reaches the inner `b` from both: the set keeps it once.
      return [...new Set(found)];
    },
    [root],
  ) as Element[];
