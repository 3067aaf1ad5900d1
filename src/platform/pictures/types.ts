/** `path` can be read, copied and moved with the files' door. */
export type PickedFile = {path: string; mime: string; name?: string};

/** `isPermissionMissing`: the user doesn't let the app use the camera. */
export type PictureError = Error & {isPermissionMissing?: boolean};

/** Null when the user cancels. */
export type Pictures = {
  /**
   * Android copies what was picked before it hands it over. Until then it opens neither the
   * camera nor the gallery, and says so to nobody.
   */
  isHandingOver(): boolean;
  takePicture(options?: {isFrontCamera?: boolean}): Promise<PickedFile | null>;
  /** With sound. */
  takeVideo(): Promise<PickedFile | null>;
  /**
   * A phone may end the app while the camera is open, and hands the picture or film to nobody. Gives
   * what the camera has taken since that moment.
   */
  findLeftCapture(since: number): Promise<PickedFile | null>;
  /** A file of this kind from wherever the phone keeps documents. */
  pickDocument(mime: string): Promise<PickedFile | null>;
  /** One file, of either kind, unless the options say more. */
  pickFromGallery(options?: {
    multiple?: boolean;
    mediaType?: 'images' | 'videos' | 'any';
  }): Promise<PickedFile[] | null>;
};
