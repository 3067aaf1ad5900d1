import {
  CHUNK_LENGTH,
  type Chunk,
  isChunk,
  type Members,
  measureText,
  membersOf,
  nodeKind,
  nodeMembers,
  type Part,
  type StateNode,
} from './stateTree';

type CreateKey = () => string;

const isShort = (part: Part | undefined): part is Chunk =>
  isChunk(part) && part.length < CHUNK_LENGTH / 2;

/** Whether a run of members is the same, by identity, in both lists. */
const isSameRun = (old: Members, oldStart: number, next: Members, start: number, count: number) => {
  if (start + count > next.values.length) {
    return false;
  }
  for (let index = 0; index < count; index++) {
    if (old.values[oldStart + index] !== next.values[start + index]) {
      return false;
    }
  }
  for (let index = 0; old.names && index < count; index++) {
    if (old.names[oldStart + index] !== next.names?.[start + index]) {
      return false;
    }
  }
  return true;
};

/** How many members there are more than before. What follows a new or a lost one has moved by that. */
const getShift = (former: StateNode, members: Members) =>
  members.values.length - nodeMembers(former).values.length;

/** The parts whose members are the same objects as before, and where these begin now. */
const findSameParts = (former: StateNode, members: Members) => {
  const formerMembers = nodeMembers(former);
  const shift = getShift(former, members);
  const found: {part: Part; start: number}[] = [];
  let formerStart = 0;
  let end = 0;
  for (const part of former.parts) {
    const start = [formerStart, formerStart + shift].find(
      place => place >= end && isSameRun(formerMembers, formerStart, members, place, part.count),
    );
    if (start !== undefined) {
      found.push({part, start});
      end = start + part.count;
    }
    formerStart += part.count;
  }
  return found;
};

/** Gives the node that a large member was before, by its name or place. */
const findFormerNode = (former: StateNode, members: Members) => {
  const {names} = nodeMembers(former);
  const shift = getShift(former, members);
  const nodes = new Map<unknown, StateNode>();
  let index = 0;
  for (const part of former.parts) {
    if (!isChunk(part)) {
      nodes.set(names ? names[index] : index, part.node);
    }
    index += part.count;
  }
  return (place: number) =>
    members.names
      ? nodes.get(members.names[place])
      : (nodes.get(place) ?? nodes.get(place - shift));
};

/**
 * The tree of a new value. It takes over every part of the former tree whose members are the same
 * objects, also where members before them were added or removed.
 */
export const updateTree = (
  former: StateNode | undefined,
  value: object,
  createKey: CreateKey,
): StateNode => {
  if (former?.value === value) {
    return former;
  }
  const kind = nodeKind(value) ?? 'record';
  const previous = former?.kind === kind ? former : undefined;
  const members = membersOf(value);
  const getFormerNode = previous && findFormerNode(previous, members);

  const createParts = (start: number, end: number) => {
    const created: Part[] = [];
    for (let place = start; place < end; place++) {
      const member = members.values[place];
      const length = measureText(member);
      const last = created.at(-1);
      if (length > CHUNK_LENGTH && nodeKind(member)) {
        const node = updateTree(getFormerNode?.(place), member as object, createKey);
        created.push({node, count: 1});
      } else if (isChunk(last) && last.length + length <= CHUNK_LENGTH) {
        last.count += 1;
        last.length += length;
      } else {
        created.push({key: createKey(), count: 1, length});
      }
    }
    return created;
  };

  const parts: Part[] = [];
  const add = (part: Part) => {
    const last = parts.at(-1);
    if (isShort(part) && isShort(last)) {
      // Or a list that grows one by one would end in as many chunks as it has members.
      const [count, length] = [last.count + part.count, last.length + part.length];
      parts[parts.length - 1] = {key: createKey(), count, length};
    } else {
      parts.push(part);
    }
  };
  let position = 0;
  for (const {part, start} of previous ? findSameParts(previous, members) : []) {
    createParts(position, start).forEach(add);
    add(part);
    position = start + part.count;
  }
  createParts(position, members.values.length).forEach(add);
  return {kind, value, members, parts};
};
