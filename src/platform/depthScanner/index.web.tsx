import {type ComponentType, useImperativeHandle} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import {noteForControlPage, readControl} from '../deviceChannel/index.web';
import {files} from '../files/index.web';
import {serviceAddresses} from '../serviceAddresses/index.web';
import type {ObjectViewProps, ScannerCommands, ScannerViewProps} from './types';

/** No browser can scan. The control page can let it look as if, with a scan that lies ready. */
export const checkLidarAvailable = async (): Promise<boolean> => {
  const scanner = (await readControl('depth-scanner')) as {isAvailable: boolean} | undefined;
  return scanner?.isAvailable ?? false;
};

const takeSample = async (name: string) => {
  const path = `${files.cachePath}/scans/${Date.now()}-${name}`;
  await files.download(`${serviceAddresses.apiHost}/files/samples/${name}`, path);
  return path;
};

const note = async (command: string) => noteForControlPage('depthScanner', {command});

const commands: ScannerCommands = {
  startScanningMeshObject: () => note('startScanningMeshObject'),
  stopScanningMeshObject: () => takeSample('house.obj'),
  startScanningPointCloud: () => note('startScanningPointCloud'),
  stopScanningPointCloud: () => takeSample('roof-scan.glb'),
  togglePointCloudBackgound: () => note('togglePointCloudBackgound'),
  togglePointCloudPreview: () => note('togglePointCloudPreview'),
  cancel: () => note('cancel'),
};

export const ScannerView: ComponentType<ScannerViewProps> = ({ref}) => {
  useImperativeHandle(ref, () => commands, []);
  return (
    <View style={styles.area}>
      <Text style={styles.text}>The scanner’s camera</Text>
    </View>
  );
};

export const ObjectView: ComponentType<ObjectViewProps> = ({path}) => (
  <View style={styles.area}>
    <Text style={styles.text}>{path.split('/').at(-1)?.replace(/^\d+-/, '')}</Text>
  </View>
);

const styles = StyleSheet.create({
  area: {flex: 1, alignItems: 'center', justifyContent: 'center'},
  text: {color: '#fff'},
});
