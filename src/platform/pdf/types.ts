export type PdfViewProps = {
  /** Of a file on the phone. */
  path: string;
  /** Shown first; the first one is 1. */
  page: number;
  /** The file can't be read. */
  onError: (error: Error) => void;
};
