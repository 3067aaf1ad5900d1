import type {RecycledList} from './types';

/** Long enough for a scroll to end. */
const REST = 200;

const timers = new WeakMap<Element, ReturnType<typeof setTimeout>>();

const findRows = (scroller: Element) => {
  for (const part of scroller.firstElementChild?.children ?? []) {
    const rows = [...part.children] as HTMLElement[];
    if (rows.length > 1 && rows.every(({style}) => style.position === 'absolute')) {
      return rows;
    }
  }
  return [];
};

/** Newer browsers move an element without stopping what plays in it. */
const move = (row: HTMLElement, next: Element | null) => {
  const parent = row.parentNode as (ParentNode & Node) & {
    moveBefore?: (row: Node, next: Node | null) => void;
  };
  if (parent.moveBefore) {
    parent.moveBefore(row, next);
  } else {
    parent.insertBefore(row, next);
  }
};

/**
 * The row with the keyboard stays, and the others go around it: moved itself, it would lose the keyboard
 * or scroll the list to where it is.
 */
const putInOrder = (rows: HTMLElement[]) => {
  const kept = Math.max(
    rows.findIndex(row => row.contains(document.activeElement)),
    0,
  );
  for (let index = kept - 1; index >= 0; index -= 1) {
    if (rows[index].nextElementSibling !== rows[index + 1]) {
      move(rows[index], rows[index + 1]);
    }
  }
  for (let index = kept + 1; index < rows.length; index += 1) {
    if (rows[index].previousElementSibling !== rows[index - 1]) {
      move(rows[index], rows[index - 1].nextElementSibling);
    }
  }
};

/**
 * Screen readers and the Tab key follow the page, not what the user sees: once the list rests, its
 * rows stand there in the order in which they show.
 */
export const sortRows = (list: RecycledList): void => {
  const scroller = list?.getScrollableNode();
  if (!(scroller instanceof Element)) {
    return;
  }
  clearTimeout(timers.get(scroller));
  const sort = () =>
    putInOrder(
      findRows(scroller).sort((a, b) => a.offsetTop - b.offsetTop || a.offsetLeft - b.offsetLeft),
    );
  timers.set(scroller, setTimeout(sort, REST));
};
