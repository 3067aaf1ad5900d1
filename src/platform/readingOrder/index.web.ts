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

/** Newer browsers move an element without taking the keyboard, or what plays, from it. */
const move = (row: HTMLElement, next: HTMLElement | null) => {
  const parent = row.parentNode as (ParentNode & Node) & {
    moveBefore?: (row: Node, next: Node | null) => void;
  };
  if (parent.moveBefore) {
    parent.moveBefore(row, next);
  } else if (!row.contains(document.activeElement)) {
    parent.insertBefore(row, next);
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
  const sort = () => {
    const rows = findRows(scroller).sort(
      (a, b) => a.offsetTop - b.offsetTop || a.offsetLeft - b.offsetLeft,
    );
    let next: HTMLElement | null = null;
    for (const row of rows.reverse()) {
      if (row.nextElementSibling !== next) {
        move(row, next);
      }
      next = row;
    }
  };
  timers.set(scroller, setTimeout(sort, REST));
};
