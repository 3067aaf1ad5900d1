export type PermissionKind =
  'camera' | 'microphone' | 'gallery' | 'location' | 'notifications' | 'phone';

/** "blocked": the system doesn't ask again; only its settings can change it. */
export type PermissionStatus = 'granted' | 'denied' | 'blocked' | 'unavailable';

export type Permissions = {
  check(kind: PermissionKind): Promise<PermissionStatus>;
  request(kind: PermissionKind): Promise<PermissionStatus>;
  openSystemSettings(): Promise<void>;
};
