import type {Capture} from './inspector';

/** What the service holds of a capture, and where. */
export type Found = {
  name: string;
  contentId: number;
  ownerId: number;
  /** For an answer: the photo on which it was given. */
  onPage?: string;
};

const kinds = ['lost', 'doubled', 'in a wrong session', 'under a wrong name'] as const;
export type Kind = (typeof kinds)[number];

const checks: Record<Kind, (capture: Capture, found: Found[]) => boolean> = {
  lost: ({isDeleted}, found) => !isDeleted && found.length === 0,
  doubled: (_, found) => found.length > 1,
  'in a wrong session': ({contentId, onPage}, found) =>
    found.some(one => one.contentId !== contentId || one.onPage !== onPage),
  'under a wrong name': ({owner}, found) => found.some(one => one.ownerId !== owner.accountId),
};

/** Each capture that isn't where it belongs, with all that happened on its phone since. */
export const compare = (captures: Capture[], found: Found[]) => {
  const foundOf = ({name}: Capture) => found.filter(one => one.name === name);
  const counts = kinds.map(kind => {
    const wrong = captures.filter(capture => checks[kind](capture, foundOf(capture)));
    return {kind, wrong};
  });
  return {
    summary: counts.map(({kind, wrong}) => `${wrong.length} ${kind}`).join(', '),
    stories: counts.flatMap(({kind, wrong}) =>
      wrong.map(({name, owner, story}) =>
        [`${kind}: ${name} of ${owner.accountId} in ${owner.tenant}`, ...story].join('\n  '),
      ),
    ),
  };
};
