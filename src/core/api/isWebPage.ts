/** A text of the service can begin like "<3", "< 5 mm" or with a tag of its own. */
const pageStart = /^\s*<(!|\?xml|(html|head|body|meta|script|style|title|h\d|p|div|center|pre)\b)/i;

/** A gateway or a hotspot answers in the service's place: what it says is neither data nor for users. */
export const isWebPage = (data: unknown) => typeof data === 'string' && pageStart.test(data);
