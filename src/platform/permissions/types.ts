export type PermissionKind =
  | 'camera'
  | 'microphone'
  | 'gallery'
  | 'location'
  | 'notifications'
  /** Android only: the own phone numbers, which its call screen needs from version 12 on. */
  | 'phone'
  /** Android only, and only before version 10: writing into the shared picture folders. */
  | 'storage';

/**
 * "denied": the user can be asked; "blocked": the system doesn't ask again, only its settings can
 * change it; "unavailable": this system has no such permission.
 */
export type PermissionStatus = 'granted' | 'denied' | 'blocked' | 'unavailable';

export type Permissions = {
  check(kind: PermissionKind): Promise<PermissionStatus>;
  request(kind: PermissionKind): Promise<PermissionStatus>;
  openSystemSettings(): Promise<void>;
};
