export type DownloadOptions = {
  headers?: Record<string, string>;
  signal?: AbortSignal;
  /** `total` is -1 while the sender hasn't told the length. */
  onProgress?: (written: number, total: number) => void;
};

/** Can be sent as it is. In a browser it is read from the disk only while it leaves. */
export type FileBlock = Blob | Uint8Array<ArrayBuffer>;

/** Paths begin with "file://". Folders in a path are made when a file is written. */
export type Files = {
  documentsPath: string;
  cachePath: string;
  exists(path: string): Promise<boolean>;
  /** Makes the folder, and those above it, where they don't exist yet. */
  makeFolder(folder: string): Promise<void>;
  /** Names of the files and folders directly inside. */
  list(folder: string): Promise<string[]>;
  size(path: string): Promise<number>;
  readText(path: string): Promise<string>;
  readBase64(path: string): Promise<string>;
  /** The bytes from `start` to before `end`. */
  readBlock(path: string, start: number, end: number): Promise<FileBlock>;
  /** Puts other bytes in the place of the file's first ones. A failure leaves the file as it was. */
  replaceStart(path: string, length: number, bytes: Uint8Array<ArrayBuffer>): Promise<void>;
  writeText(path: string, text: string): Promise<void>;
  appendText(path: string, text: string): Promise<void>;
  /** `from` can also be an address that a picker or the camera gave. */
  copy(from: string, to: string): Promise<void>;
  /** A file that is at `to` already is replaced. */
  move(from: string, to: string): Promise<void>;
  /** Removes a file, or a folder with all that is in it. What isn't there is no error. */
  remove(path: string): Promise<void>;
  /** Fails, and leaves no file, unless the answer is a success. */
  download(url: string, to: string, options?: DownloadOptions): Promise<void>;
  /** An address that pictures and players can show. */
  displayAddress(path: string): Promise<string>;
};
