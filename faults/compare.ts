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
  /** An earlier answer to the same question on the same photo that has come after this one. */
  overwrittenBy?: Capture;
};

const checks: Record<string, (capture: Capture, fate: Fate) => boolean> = {
  lost: ({isDeleted}, {found}) => !isDeleted && found.length === 0,
  doubled: (_, {found}) => found.length > 1,
  'in a wrong session': ({contentId, onPage}, {found}) =>
    found.some(one => one.contentId !== contentId || one.onPage !== onPage),
  'under a wrong name': ({owner}, {found}) => found.some(one => one.ownerId !== owner.accountId),
  'overwritten by an older one': (_, {overwrittenBy}) => overwrittenBy !== undefined,
  'sent after "Discard"': ({isSentAgain}) => isSentAgain === true,
};

const getFates = (captures: Capture[], found: Found[]) => {
  const foundByName = new Map<string, Found[]>();
  const places = new Map<string, number>();
  for (const [place, one] of found.entries()) {
    foundByName.set(one.name, [...(foundByName.get(one.name) ?? []), one]);
    places.set(one.name, place);
  }
  /** Of the answers so far, by photo and question, the one that the service has got last. */
  const last = new Map<string, Capture>();
  return captures.map((capture): Fate => {
    const {name, onPage, question} = capture;
    const key = `${onPage} ${question}`;
    const before = last.get(key);
    const place = places.get(name);
    const isLater = !before || (place ?? 0) > (places.get(before.name) ?? 0);
    if (onPage && place !== undefined && isLater) {
      last.set(key, capture);
    }
    return {
      found: foundByName.get(name) ?? [],
      overwrittenBy: place === undefined || isLater ? undefined : before,
    };
  });
};

const tellStory = (kind: string, {name, owner, story}: Capture, {found, overwrittenBy}: Fate) => [
  `${kind}: ${name} of ${owner.accountId} in ${owner.tenant}`,
  ...story,
  ...found.map(({contentId, onPage = ''}) => `found in ${contentId} ${onPage}`),
  ...(overwrittenBy ? [`The older one, ${overwrittenBy.name}:`, ...overwrittenBy.story] : []),
];

/** Each capture that isn't where it belongs, with all that happened on its phone since. */
export const compare = (captures: Capture[], found: Found[]) => {
  const fates = getFates(captures, found);
  const counts = Object.entries(checks).map(([kind, isWrong]) => ({
    kind,
    stories: captures.flatMap((capture, index) =>
      isWrong(capture, fates[index]) ? [tellStory(kind, capture, fates[index]).join('\n  ')] : [],
    ),
  }));
  return {
    summary: counts.map(({kind, stories}) => `${stories.length} ${kind}`).join(', '),
    stories: counts.flatMap(({stories}) => stories),
  };
};
