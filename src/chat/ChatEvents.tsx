/** Brings what others write in the open session. */
export const ChatEvents = () => null;
