/** "GET_USER_REQUEST" is built by `getUserRequest`. */
export const getBuilderName = (type: string) =>
  type
    .toLowerCase()
    .split(/[^a-z0-9]+/)
    .map((word, index) => (index ? word.charAt(0).toUpperCase() + word.slice(1) : word))
    .join('');
