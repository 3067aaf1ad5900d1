/** Every browser has it. */
export const installRandomSource = () => undefined;
