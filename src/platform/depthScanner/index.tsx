import type {ComponentType} from 'react';
import type {ObjectViewProps, ScannerViewProps} from './types';

/** The scanner's native half comes from its maker, and is no part of this app yet. */
const notLinked = () => {
  throw new Error('The native scanner package is not linked into the app');
};

export const checkLidarAvailable = async (): Promise<boolean> => false;

/** The camera picture with what the scan has covered so far. */
export const ScannerView: ComponentType<ScannerViewProps> = notLinked;

/** A scanned object, to turn and look at. */
export const ObjectView: ComponentType<ObjectViewProps> = notLinked;
