import {useState} from 'react';

/** How often a page was opened. As its `key` this number makes each opening begin anew. */
export const useOpenings = (isOpen: boolean) => {
  const [{wasOpen, openings}, setSeen] = useState({wasOpen: false, openings: 0});
  if (isOpen !== wasOpen) {
    setSeen({wasOpen: isOpen, openings: openings + Number(isOpen)});
  }
  return openings;
};
