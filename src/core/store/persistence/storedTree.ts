import type {StoredEntry} from '@/platform/stateDatabase/types';
import {
  isChunk,
  type Members,
  type NodeKind,
  nodeMembers,
  type Part,
  type StateNode,
} from './stateTree';

/** The tree without its texts: which chunks make up which member of the state. */
export type StoredNode = {kind: NodeKind; parts: (string | StoredBranch)[]};
type StoredBranch = StoredNode & {name?: unknown};

export const toStoredNode = (node: StateNode): StoredNode => {
  const {names} = nodeMembers(node);
  let index = 0;
  return {
    kind: node.kind,
    parts: node.parts.map(part => {
      const name = names?.[index];
      index += part.count;
      return isChunk(part) ? part.key : {name, ...toStoredNode(part.node)};
    }),
  };
};

type NewChunk = {key: string; kind: NodeKind; members: Members};

/** The chunks of a tree whose texts are not stored yet. */
export const newChunks = (node: StateNode, storedKeys: ReadonlySet<string>): NewChunk[] => {
  let start = 0;
  return node.parts.flatMap(part => {
    const range = [start, start + part.count] as const;
    start += part.count;
    if (!isChunk(part)) {
      return newChunks(part.node, storedKeys);
    }
    if (storedKeys.has(part.key)) {
      return [];
    }
    const {names, values} = nodeMembers(node);
    const members = {names: names?.slice(...range), values: values.slice(...range)};
    return {key: part.key, kind: node.kind, members};
  });
};

/** A part of a record is a record, a part of a map a list of pairs. */
export const chunkText = ({kind, members: {names, values}}: NewChunk) => {
  const pairs = names?.map((name, index) => [name, values[index]]);
  return JSON.stringify(kind === 'record' && pairs ? Object.fromEntries(pairs) : (pairs ?? values));
};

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

type Entries = ReadonlyMap<string, StoredEntry>;

export const getEntry = <Value>(entries: Entries, key: string) => {
  const entry = entries.get(key);
  if (entry?.value === undefined) {
    throw new Error(`The entry ${key} is ${entry ? 'damaged' : 'missing'}`);
  }
  return entry as StoredEntry & {value: Value};
};

/**
 * Fails when a chunk is missing or damaged. Each start waits for this, so what was stored is taken
 * as it is, with no step for each member.
 */
export const readTree = ({kind, parts: storedParts}: StoredNode, entries: Entries): StateNode => {
  const record: Record<string, unknown> = {};
  const list: unknown[] = [];
  const parts = storedParts.map((stored): Part => {
    if (typeof stored !== 'string') {
      const node = readTree(stored, entries);
      if (kind === 'record') {
        record[stored.name as string] = node.value;
      } else {
        list.push(kind === 'map' ? [stored.name, node.value] : node.value);
      }
      return {node, count: 1};
    }
    const {value, length} = getEntry<object>(entries, stored);
    if (kind === 'record') {
      Object.assign(record, value);
    } else {
      list.push(...(value as unknown[]));
    }
    return {key: stored, count: Object.keys(value).length, length};
  });
  return {kind, value: toNodeValue(kind, record, list), parts};
};

const toNodeValue = (kind: NodeKind, record: object, list: unknown[]) => {
  switch (kind) {
    case 'record':
      return record;
    case 'list':
      return list;
    case 'set':
      return new Set(list);
    case 'map':
      return new Map(list as [unknown, unknown][]);
  }
};
