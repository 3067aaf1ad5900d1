/**
 * The stored state is a tree. Its small members lie together in chunks of text, one database entry
 * each; what is too large for a chunk is a node of its own. The state is never changed in place, so
 * what is the same object as before needs no new text: a changed answer costs one chunk.
 */
export type StateNode = {
  kind: NodeKind;
  value: object;
  members: Members;
  parts: Part[];
};
export type NodeKind = 'list' | 'record' | 'map' | 'set';
/** Lists and sets have no names. */
export type Members = {names?: unknown[]; values: unknown[]};
/** Some neighbouring members of a node: a chunk of small ones, or one large one. */
export type Part = Chunk | Branch;
export type Chunk = {key: string; count: number; weight: number};
export type Branch = {node: StateNode; count: 1};

export const isChunk = (part: Part | undefined): part is Chunk =>
  part !== undefined && 'key' in part;

/** About how much text a chunk holds. Small chunks save fast, large ones restore fast. */
export const CHUNK_WEIGHT = 2000;

/** Values and characters, in about the same measure as the text that they become. */
export const weigh = (value: unknown): number => {
  if (typeof value === 'string') {
    return weighText(value);
  }
  if (typeof value !== 'object' || value === null) {
    return 1;
  }
  if (value instanceof Map || value instanceof Set) {
    // JSON has no maps and sets: they and all that holds them become nodes.
    return Number.POSITIVE_INFINITY;
  }
  let weight = 1;
  for (const member of Array.isArray(value) ? value : Object.values(value)) {
    weight += weigh(member);
    if (weight > CHUNK_WEIGHT) {
      break;
    }
  }
  return weight;
};

export const weighText = (text: string) => 1 + (text.length >> 4);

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

export const fromMembers = (kind: NodeKind, {names = [], values}: Members): object => {
  switch (kind) {
    case 'list':
      return values;
    case 'set':
      return new Set(values);
    case 'map':
      return new Map(values.map((value, index) => [names[index], value]));
    case 'record':
      return Object.fromEntries(values.map((value, index) => [names[index], value]));
  }
};
