/** The camera that a call takes its picture from. */
export type CallCamera = {
  /** Calls back when the camera can be steered. */
  setup(onReady: () => void): void;
  reset(): void;
  /** `zoom` is a factor. Fails, and changes nothing, where the camera has no such zoom or light. */
  setParams(params: {zoom: number; flash: boolean}): Promise<void>;
  /** In percent; 100 where there is none. */
  getMaxZoom(): Promise<number>;
  /**
   * Gives the path of a new photo, or nothing when the camera is off. 0 is the smallest, 3 the largest.
   * Phones switch the camera off for it, and on again unless the signal says that it is to stay as it is.
   */
  takePicture(resolutionId: number, signal: AbortSignal): Promise<string | undefined>;
};
