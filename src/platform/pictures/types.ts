export type PickedFile = {path: string; mime: string; name?: string; size?: number};

/** Null when the user cancels. */
export type Pictures = {
  takePicture(options?: {isFrontCamera?: boolean}): Promise<PickedFile | null>;
  pickFromGallery(options?: {
    multiple?: boolean;
    mediaType?: 'images' | 'videos' | 'any';
  }): Promise<PickedFile[] | null>;
};
