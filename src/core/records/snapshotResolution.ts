export type SnapshotResolution = {id: number; name: string};

/** The rows of the resolution picker; a snapshot is taken with the row's id. */
export const resolutionTypes: SnapshotResolution[] = [
  {id: 0, name: 'VGA (640x480)'},
  {id: 1, name: '720p (1280x720)'},
  {id: 2, name: '1080p (1920x1080)'},
  {id: 3, name: 'MAX camera resolution'},
];
