/** A gateway or a hotspot answers in the service's place: what it says is neither data nor for users. */
export const isWebPage = (data: unknown) => typeof data === 'string' && /^\s*</.test(data);
