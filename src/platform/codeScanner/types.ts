export type CodeReaderProps = {
  /** Tells the text of a code as long as it is in sight, several times a second. */
  onRead: (text: string) => void;
  /** There is no picture to read from, mostly because another app has the camera. */
  onFail: () => void;
};
