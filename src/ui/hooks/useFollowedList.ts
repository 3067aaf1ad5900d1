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
  const changes = useRef<Change<Item>[]>([]);

  const expectList = useCallback(() => {
    const known = changes.current.length;
    return (loaded: Item[]) =>
      setList(changes.current.slice(known).reduce((items, change) => change(items), loaded));
  }, []);
  const changeList = useCallback((change: Change<Item>) => {
    changes.current.push(change);
    setList(change);
  }, []);
  return {list, expectList, changeList};
};
