import {type BarcodeType, CameraView} from 'expo-camera';
import {StyleSheet} from 'react-native';
import type {CodeReaderProps} from './types';

const barcodeTypes: BarcodeType[] = [
  'code128',
  'code39',
  'code93',
  'ean13',
  'ean8',
  'itf14',
  'upc_a',
  'upc_e',
  'qr',
  'pdf417',
  'aztec',
  'datamatrix',
];
const settings = {barcodeTypes};

export const CodeCamera = ({onRead, onFail}: CodeReaderProps) => (
  <CameraView
    facing="back"
    style={StyleSheet.absoluteFill}
    barcodeScannerSettings={settings}
    onMountError={onFail}
    // Android shortens what it takes for a link or a contact, and keeps the whole text beside it.
    onBarcodeScanned={({data, raw}) => onRead(raw ?? data)}
  />
);
