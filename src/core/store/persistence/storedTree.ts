import {
  fromMembers,
  isChunk,
  type Members,
  type NodeKind,
  type Part,
  type StateNode,
  weighText,
} from './stateTree';

/** The tree without its texts: which chunks make up which member of the state. */
export type StoredNode = {kind: NodeKind; parts: (string | StoredBranch)[]};
type StoredBranch = StoredNode & {name?: unknown};

export const toStoredNode = ({kind, members, parts}: StateNode): StoredNode => {
  let index = 0;
  return {
    kind,
    parts: parts.map(part => {
      const name = members.names?.[index];
      index += part.count;
      return isChunk(part) ? part.key : {name, ...toStoredNode(part.node)};
    }),
  };
};

type NewChunk = {key: string; members: Members};

/** The chunks of a tree whose texts are not stored yet. */
export const newChunks = (node: StateNode, storedKeys: ReadonlySet<string>): NewChunk[] => {
  let start = 0;
  return node.parts.flatMap(part => {
    const range = [start, start + part.count] as const;
    start += part.count;
    if (!isChunk(part)) {
      return newChunks(part.node, storedKeys);
    }
    const {names, values} = node.members;
    return storedKeys.has(part.key)
      ? []
      : {key: part.key, members: {names: names?.slice(...range), values: values.slice(...range)}};
  });
};

export const chunkText = ({names, values}: Members) =>
  JSON.stringify(names ? [names, values] : values);

export const chunkKeys = ({parts}: StateNode, keys = new Set<string>()): Set<string> => {
  for (const part of parts) {
    if (isChunk(part)) {
      keys.add(part.key);
    } else {
      chunkKeys(part.node, keys);
    }
  }
  return keys;
};

/** Fails when a chunk is missing or is no JSON. */
export const readTree = (
  {kind, parts: storedParts}: StoredNode,
  entries: ReadonlyMap<string, string>,
): StateNode => {
  const hasNames = kind === 'record' || kind === 'map';
  const names: unknown[] = [];
  const values: unknown[] = [];
  const parts = storedParts.map((stored): Part => {
    if (typeof stored !== 'string') {
      const node = readTree(stored, entries);
      names.push(stored.name);
      values.push(node.value);
      return {node, count: 1};
    }
    const text = entries.get(stored);
    if (text === undefined) {
      throw new Error(`The entry ${stored} is missing`);
    }
    const read = JSON.parse(text);
    const chunkValues: unknown[] = hasNames ? read[1] : read;
    for (const [index, value] of chunkValues.entries()) {
      values.push(value);
      if (hasNames) {
        names.push(read[0][index]);
      }
    }
    return {key: stored, count: chunkValues.length, weight: weighText(text)};
  });
  const members = hasNames ? {names, values} : {values};
  return {kind, value: fromMembers(kind, members), members, parts};
};
