import {useCallback, useRef, useState} from 'react';

type Change<Item> = (list: Item[]) => Item[];

/**
 * A list that a screen loads, and changes while the answer may still be on its way. The answer knows nothing
 * of what was changed since the screen asked, so the changes are made once more on what it brings.
 *
 * ```ts
 * const show = expectList();
 * show((await apiFetch(request)).data);
 * ```
 */
export const useFollowedList = <Item>() => {
  const [list, setList] = useState<Item[]>([]);
  const changesSinceAsked = useRef<Change<Item>[]>([]);

  const expectList = useCallback(() => {
    const changes: Change<Item>[] = [];
    changesSinceAsked.current = changes;
    return (loaded: Item[]) => setList(changes.reduce((known, change) => change(known), loaded));
  }, []);
  const changeList = useCallback((change: Change<Item>) => {
    changesSinceAsked.current.push(change);
    setList(change);
  }, []);
  return {list, expectList, changeList};
};
