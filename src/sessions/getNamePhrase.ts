/** How a question names a session or folder: by its name in quotation marks, if it has one. */
export const getNamePhrase = (name?: string | null): string => (name ? `"${name}"` : 'this');
