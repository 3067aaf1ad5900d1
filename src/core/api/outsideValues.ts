/**
 * An id from a link, a push or another outside source, or null when it is anything but a whole
 * number above zero. Such a value ends up in the paths of calls.
 */
export const toWholeNumber = (value: unknown): number | null => {
  const text = typeof value === 'number' ? String(value) : value;
  const isId = typeof text === 'string' && /^0*[1-9]\d*$/.test(text);
  return isId && Number.isSafeInteger(Number(text)) ? Number(text) : null;
};

/**
 * What must be a record of the service. It fails on anything else, such as a text: a reducer that fails
 * makes the answer a failure.
 */
export const toRecord = <Data extends object>(data: Data): Data => {
  if (typeof data !== 'object' || data === null) {
    throw new TypeError('The answer is no record');
  }
  return data;
};

/**
 * A path whose values can't lead out of their place: apiPath`/api/users/${name}/avatar`.
 * It fails on a value that no encoding makes safe.
 */
export const apiPath = (texts: TemplateStringsArray, ...values: (string | number)[]) =>
  texts.reduce((path, text, index) => {
    const value = String(values[index - 1]);
    if (/^\.{0,2}$/.test(value)) {
      throw new Error(`"${value}" can't be part of a path`);
    }
    return path + encodeURIComponent(value) + text;
  });
