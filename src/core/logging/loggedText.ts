/** Longest text of an action or of route parameters in the log. */
const MAX_LENGTH = 300;
const MASK = '*****';

const secretKeys = /^(password|access_token|token|authorization)$|Token$/i;

/**
 * Ids, kinds and counts say what happened. Any other text or number can be a name, an answer, a
 * message or a measurement, and stays out.
 */
const technicalKeys =
  /^(id|type|kind|status|url|method|screen|route|key|index|skip|take|count|total|level|duration|size|subdomain|permissions)$|(Permissions|Id|Ids|UUID|Guid|Type|Status|Url|Route|Subdomain|Count|Index|Level|Size|Zone|Version)$/;

const isWithheld = (key: string, value: unknown) =>
  (typeof value === 'number' || typeof value === 'string') &&
  !technicalKeys.test(key) &&
  // The whole payload of an action can be one id. A bare word can be a search, an answer or a push
  // topic, which is the user's address.
  !(key === 'payload' && typeof value === 'number');

const hasNoText = (value: unknown) =>
  value === undefined || typeof value === 'function' || typeof value === 'symbol';

/** Anything else that an action carries, such as a running call, leads to half of the process. */
const isPlain = (value: object) =>
  Array.isArray(value) || [Object.prototype, null].includes(Object.getPrototypeOf(value));

/**
 * JSON for the log: secrets masked, what the user captured left out, cut short. It stops writing
 * when it is long enough, since actions can carry thousands of records.
 */
export const toLoggedText = (value: unknown): string => {
  // An object is written once, which also ends circles.
  const written = new WeakSet<object>();
  let text = '';

  const isLeftOut = (key: string, member: unknown) =>
    hasNoText(member) ||
    isWithheld(key, member) ||
    (typeof member === 'object' && member !== null && written.has(member));

  const write = (key: string, member: unknown) => {
    if (secretKeys.test(key)) {
      text += `"${MASK}"`;
    } else if (member instanceof Error) {
      // Its other members can hold the whole request, with the sign-in token.
      text += JSON.stringify(`${member.name}: ${member.message}`);
    } else if (typeof member !== 'object' || member === null) {
      text += JSON.stringify(member);
    } else if (isPlain(member)) {
      written.add(member);
      writeMembers(key, member as Record<string, unknown>);
    } else {
      text += '{}';
    }
  };

  const writeMembers = (key: string, record: Record<string, unknown>) => {
    const isList = Array.isArray(record);
    const start = text.length + 1;
    text += isList ? '[' : '{';
    for (const name of Object.keys(record)) {
      if (text.length >= MAX_LENGTH) {
        return;
      }
      const memberKey = isList ? key : name;
      const isMissing = !secretKeys.test(memberKey) && isLeftOut(memberKey, record[name]);
      if (isMissing && !isList) {
        continue;
      }
      text += text.length > start ? ',' : '';
      text += isList ? '' : `${JSON.stringify(name)}:`;
      if (isMissing) {
        text += 'null';
      } else {
        write(memberKey, record[name]);
      }
    }
    text += isList ? ']' : '}';
  };

  if (!hasNoText(value)) {
    write('', value);
  }
  return text.slice(0, MAX_LENGTH);
};
