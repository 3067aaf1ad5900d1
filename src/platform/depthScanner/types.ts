import type {Ref} from 'react';

/** A command fails when the scanner refuses it. */
export type ScannerCommands = {
  startScanningMeshObject(): Promise<void>;
  /** Gives the path of the file, if one was made. */
  stopScanningMeshObject(): Promise<string | null>;
  startScanningPointCloud(): Promise<void>;
  stopScanningPointCloud(): Promise<string | null>;
  togglePointCloudBackgound(): Promise<void>;
  togglePointCloudPreview(): Promise<void>;
  /** Ends the scan and drops what it holds. */
  cancel(): Promise<void>;
};

export type ScannerViewProps = {ref: Ref<ScannerCommands>};

export type ObjectViewProps = {path: string};
