import type {Capture} from './inspector';

/** What the service holds of a capture, and where. */
export type Found = {
  name: string;
  contentId: number;
  ownerId: number;
  /** For an answer: the photo on which it was given. */
  onPage?: string;
};

type Fate = {
  found: Found[];
  /** An earlier answer to the same question on the same photo has come after this one. */
  isOverwritten: boolean;
};

const checks: Record<string, (capture: Capture, fate: Fate) => boolean> = {
  lost: ({isDeleted}, {found}) => !isDeleted && found.length === 0,
  doubled: (_, {found}) => found.length > 1,
  'in a wrong session': ({contentId, onPage}, {found}) =>
    found.some(one => one.contentId !== contentId || one.onPage !== onPage),
  'under a wrong name': ({owner}, {found}) => found.some(one => one.ownerId !== owner.accountId),
  'overwritten by an older one': (_, {isOverwritten}) => isOverwritten,
  'sent after "Discard"': ({isSentAgain}) => isSentAgain === true,
};

const getFates = (captures: Capture[], found: Found[]) => {
  const foundByName = new Map<string, Found[]>();
  const places = new Map<string, number>();
  for (const [place, one] of found.entries()) {
    foundByName.set(one.name, [...(foundByName.get(one.name) ?? []), one]);
    places.set(one.name, place);
  }
  /** Where the last of the answers so far stands, by photo and question. */
  const lastPlaces = new Map<string, number>();
  return captures.map((capture): Fate => {
    const {name, onPage, question} = capture;
    const place = places.get(name);
    const key = `${onPage} ${question}`;
    const before = lastPlaces.get(key) ?? -1;
    if (onPage && place !== undefined) {
      lastPlaces.set(key, Math.max(before, place));
    }
    return {
      found: foundByName.get(name) ?? [],
      isOverwritten: onPage !== undefined && place !== undefined && place < before,
    };
  });
};

/** Each capture that isn't where it belongs, with all that happened on its phone since. */
export const compare = (captures: Capture[], found: Found[]) => {
  const fates = getFates(captures, found);
  const counts = Object.entries(checks).map(([kind, isWrong]) => ({
    kind,
    wrong: captures.filter((capture, index) => isWrong(capture, fates[index])),
  }));
  return {
    summary: counts.map(({kind, wrong}) => `${wrong.length} ${kind}`).join(', '),
    stories: counts.flatMap(({kind, wrong}) =>
      wrong.map(({name, owner, story}) =>
        [`${kind}: ${name} of ${owner.accountId} in ${owner.tenant}`, ...story].join('\n  '),
      ),
    ),
  };
};
