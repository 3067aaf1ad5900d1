/**
 * A gateway or a hotspot answers in the service's place: what it says is neither data nor for users. A
 * text can begin like "<3" or "< 5 mm": a page begins with a tag.
 */
export const isWebPage = (data: unknown) => typeof data === 'string' && /^\s*<[a-z!?]/i.test(data);
