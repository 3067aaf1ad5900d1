export const mimeTypes = {
  audioMP4: 'audio/mp4',
  imageJPEG: 'image/jpeg',
  videoMP4: 'video/mp4',
  Object3D: 'text/plain',
  PointCloud: 'model/gltf-binary',
} as const;

/** What an uploaded file is for. The numbers are the service's. */
export const UploadContentType = {
  Page: 1,
  FormThumbnail: 2,
  SettingData: 3,
  AiExpressionImage: 4,
  AnnouncementImage: 5,
  FormData: 6,
  AudioChatMessage: 7,
} as const;
export type UploadContentType = (typeof UploadContentType)[keyof typeof UploadContentType];

type UploadFailureDetails = {
  /** To be expected, such as a lost network: no crash report. */
  isWarning: boolean;
  /** The network failed: the same upload can succeed later. */
  isUploadPostponed: boolean;
  isUploadCanceled?: boolean;
  /** The service's own words. */
  errorMessage?: string;
};

export class UploadFailure extends Error {
  override name = 'UploadFailure';
  readonly isWarning: boolean;
  readonly isUploadPostponed: boolean;
  readonly isUploadCanceled: boolean;
  readonly errorMessage?: string;

  constructor(message: string, details: UploadFailureDetails) {
    super(message);
    this.isWarning = details.isWarning;
    this.isUploadPostponed = details.isUploadPostponed;
    this.isUploadCanceled = details.isUploadCanceled ?? false;
    this.errorMessage = details.errorMessage;
  }
}
