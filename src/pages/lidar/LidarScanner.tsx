/*
 * Draws the scanner's screen in one of two states: scanning, or a preview of the scanned object. A
 * filePath selects the preview, where the user submits or resets; without one the scanner view and
 * the start or stop button are shown. It keeps no state of its own, so the parent moves it from
 * one state to the other through the props.
 */
import type {Ref} from 'react';
import {StyleSheet, View} from 'react-native';
import {ObjectView, ScannerView} from '@/platform/depthScanner';
import type {ScannerCommands} from '@/platform/depthScanner/types';
import Text from '@/ui/components/display/Text';
import {ActionBar, ActionButton, CameraIndicator, TextButton} from './scannerControls';

type LidarScannerProps = {
  /**
   * Attached only while ScannerView is mounted, so it is empty during the preview and when
   * isLidarAvailable is false.
   */
  scanner: Ref<ScannerCommands>;
  isPointCloud: boolean;
  isLidarAvailable: boolean;
  isStarted: boolean;
  isBusy: boolean;
  /** A scanned object that waits for the user's word. */
  filePath: string;
  onStart: () => void;
  onStop: () => void;
  onClose: () => void;
  onSubmit: () => void;
  onReset: () => void;
  /**
   * Typed without an argument, as is onTogglePreview: the parent learns of the press but not of a
   * new value.
   */
  onToggleBackground: () => void;
  onTogglePreview: () => void;
};

type FilePreviewProps = Pick<LidarScannerProps, 'filePath' | 'onSubmit' | 'onReset'>;

const FilePreview = ({filePath, onSubmit, onReset}: FilePreviewProps) => (
  <View style={styles.screen}>
    <ObjectView path={filePath} />
    <ActionBar
      leftPanel={<TextButton title="Reset" onPress={onReset} />}
      rightPanel={<TextButton title="Submit" onPress={onSubmit} />}
    />
  </View>
);

/**
 * The two indicators exist only during a point cloud scan, so they are mounted anew for each one.
 * A single button serves for start and stop: isStarted switches its name, icon and handler
 * together, so they can't disagree.
 */
export const LidarScanner = ({
  scanner,
  isPointCloud,
  isLidarAvailable,
  isStarted,
  isBusy,
  filePath,
  onStart,
  onStop,
  onClose,
  onSubmit,
  onReset,
  onToggleBackground,
  onTogglePreview,
}: LidarScannerProps) =>
  filePath ? (
    <FilePreview filePath={filePath} onSubmit={onSubmit} onReset={onReset} />
  ) : (
    <View style={styles.screen}>
      {isLidarAvailable ? (
        <ScannerView ref={scanner} />
      ) : (
        <Text style={styles.unavailable}>Unvailable</Text>
      )}
      <ActionBar
        leftPanel={<TextButton title="Cancel" onPress={onClose} />}
        rightPanel={
          isStarted &&
          isPointCloud && (
            <>
              <CameraIndicator
                name="Camera picture"
                icon="eye-outline"
                offIcon="eye-off-outline"
                onPress={onToggleBackground}
              />
              <CameraIndicator
                name="Preview"
                icon="gamepad-circle"
                offIcon="gamepad-circle-outline"
                initialValue
                onPress={onTogglePreview}
              />
            </>
          )
        }
      >
        <ActionButton
          name={isStarted ? 'Stop scanning' : 'Start scanning'}
          isLoading={isBusy}
          icon={<View style={isStarted ? styles.stop : styles.start} />}
          onPress={isStarted ? onStop : onStart}
        />
      </ActionBar>
    </View>
  );

/**
 * A radius of 28 on a side of 56 makes start a circle, while 6 on 32 leaves stop a square with
 * rounded corners.
 */
const styles = StyleSheet.create({
  screen: {flex: 1, backgroundColor: '#333'},
  unavailable: {marginTop: 100, color: '#fff', textAlign: 'center'},
  start: {width: 56, height: 56, borderRadius: 28, backgroundColor: '#fff'},
  stop: {width: 32, height: 32, borderRadius: 6, backgroundColor: '#CD5C5C'},
});
