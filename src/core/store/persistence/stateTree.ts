import type {StateRecord} from './keptState';

/**
 * The stored state is a tree. Its small members lie together in chunks of text, one database entry
 * each; what is too large for a chunk is a node of its own. The state is never changed in place, so
 * what is the same object as before needs no new text: a changed answer costs one chunk.
 */
export type StateNode = {
  kind: NodeKind;
  value: object;
  parts: Part[];
  /** Kept from the last save. Read them with `nodeMembers`. */
  members?: Members;
};
export type NodeKind = 'list' | 'record' | 'map' | 'set';
/** Lists and sets have no names. */
export type Members = {names?: unknown[]; values: unknown[]};
/** Some neighbouring members of a node: a chunk of small ones, or one large one. */
export type Part = Chunk | Branch;
export type Chunk = {key: string; count: number; length: number};
export type Branch = {node: StateNode; count: 1};

export const isChunk = (part: Part | undefined): part is Chunk =>
  part !== undefined && 'key' in part;

/** About how many characters a chunk has. Small ones save fast, few large ones restore fast. */
export const CHUNK_LENGTH = 80_000;

/** About how many characters a value takes as JSON. It stops counting at more than a chunk holds. */
export const measureText = (value: unknown): number => {
  if (typeof value === 'string') {
    return value.length + 2;
  }
  if (typeof value !== 'object' || value === null) {
    return 5;
  }
  if (value instanceof Map || value instanceof Set) {
    // JSON has no maps and sets: they and all that holds them become nodes.
    return Number.POSITIVE_INFINITY;
  }
  const isList = Array.isArray(value);
  let length = 2;
  for (const name in value) {
    length += measureText((value as StateRecord)[name]) + (isList ? 1 : name.length + 4);
    if (length > CHUNK_LENGTH) {
      break;
    }
  }
  return length;
};

/** Undefined for what can only be written whole: texts, dates and the like. */
export const nodeKind = (value: unknown): NodeKind | undefined => {
  if (Array.isArray(value)) {
    return 'list';
  }
  if (value instanceof Map) {
    return 'map';
  }
  if (value instanceof Set) {
    return 'set';
  }
  const isRecord =
    typeof value === 'object' &&
    value !== null &&
    Object.getPrototypeOf(value) === Object.prototype;
  return isRecord ? 'record' : undefined;
};

export const membersOf = (value: object): Members => {
  if (Array.isArray(value)) {
    return {values: value};
  }
  if (value instanceof Map) {
    return {names: [...value.keys()], values: [...value.values()]};
  }
  if (value instanceof Set) {
    return {values: [...value]};
  }
  const record = value as Record<string, unknown>;
  let names = Object.keys(record);
  let values = names.map(name => record[name]);
  if (values.includes(undefined)) {
    // As in JSON, an undefined member is a missing one.
    names = names.filter(name => record[name] !== undefined);
    values = names.map(name => record[name]);
  }
  return {names, values};
};

/** Found out when a save first needs them: the start has no time for it. */
export const nodeMembers = (node: StateNode): Members => {
  node.members ??= membersOf(node.value);
  return node.members;
};
