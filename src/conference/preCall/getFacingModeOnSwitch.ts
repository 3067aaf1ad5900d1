import {CameraFacingMode} from '@/core/records/call';

const {USER, ENVIRONMENT} = CameraFacingMode;

/** The camera that looks the other way. Until the user has switched, the preference says which one is on. */
export const getFacingModeOnSwitch = (
  stored: CameraFacingMode | undefined,
  isFrontCamera: boolean | undefined,
): CameraFacingMode =>
  (stored ?? (isFrontCamera ? USER : ENVIRONMENT)) === USER ? ENVIRONMENT : USER;
