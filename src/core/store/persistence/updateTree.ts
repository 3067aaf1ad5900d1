import {
  type Branch,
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

/** The large members of a node as it was, by name or place. */
const branchesOf = (node: StateNode) => {
  const {names} = nodeMembers(node);
  const branches = new Map<unknown, StateNode>();
  let index = 0;
  for (const part of node.parts) {
    if (!isChunk(part)) {
      branches.set(names ? names[index] : index, part.node);
    }
    index += part.count;
  }
  return branches;
};

/**
 * The tree of a new value. It takes over every part of the former tree whose members are the same
 * objects, also where members before them were added or removed.
 */
export const updateTree = (
  former: StateNode | undefined,
  value: object,
  createKey: () => string,
): StateNode => {
  if (former?.value === value) {
    return former;
  }
  const kind = nodeKind(value) ?? 'record';
  const previous = former?.kind === kind ? former : undefined;
  const members = membersOf(value);
  const formerMembers = previous && nodeMembers(previous);
  const shift = members.values.length - (formerMembers?.values.length ?? 0);
  const branches = previous && branchesOf(previous);
  const parts: Part[] = [];
  /** The first member that lies in no part yet. */
  let position = 0;

  const createBranch = (): Branch => {
    const name = members.names ? members.names[position] : position;
    const formerNode = branches?.get(name) ?? branches?.get(position - shift);
    return {node: updateTree(formerNode, members.values[position] as object, createKey), count: 1};
  };

  const coverUpTo = (end: number) => {
    const last = parts.at(-1);
    if (position < end && isShort(last)) {
      // Or a list that grows one by one would end in as many chunks as it has members.
      parts.pop();
      position -= last.count;
    }
    let chunk: Chunk | undefined;
    for (; position < end; position++) {
      const length = measureText(members.values[position]);
      if (length > CHUNK_LENGTH && nodeKind(members.values[position])) {
        parts.push(createBranch());
        chunk = undefined;
      } else {
        if (!chunk || chunk.length + length > CHUNK_LENGTH) {
          chunk = {key: createKey(), count: 0, length: 0};
          parts.push(chunk);
        }
        chunk.count += 1;
        chunk.length += length;
      }
    }
  };

  let formerStart = 0;
  for (const part of previous?.parts ?? []) {
    const places = [formerStart, formerStart + shift];
    const start = places.find(
      place =>
        place >= position &&
        formerMembers &&
        isSameRun(formerMembers, formerStart, members, place, part.count),
    );
    formerStart += part.count;
    if (start !== undefined) {
      coverUpTo(start);
      if (!(isShort(part) && isShort(parts.at(-1)))) {
        parts.push(part);
        position = start + part.count;
      }
    }
  }
  coverUpTo(members.values.length);
  return {kind, value, members, parts};
};
