/*
 * Runs one scan from the first press to the result, which goes to onScan at most once per mount.
 * Presses pass through command, which reaches the native scanner through a shared ref and swallows
 * its refusals; start and stop also mark the screen as busy meanwhile. A finished point cloud ends
 * the visit at once, while the path of an object scan stays in state until the user submits or
 * resets it. Submitting, closing and a finished point cloud all meet in end.
 */
import {useEffect, useRef, useState} from 'react';
import type {ScannerCommands} from '@/platform/depthScanner/types';
import {LidarScanner} from './LidarScanner';
import {LidarType} from './scannedFile';
import {useLidarScanner} from './useLidarScanner';

type LidarScannerContainerProps = {
  lidarType: LidarType;
  /** The end: with the path of a scan, or without when the user gave up. */
  onScan: (path?: string) => void;
};

/** Steers the phone's scanner. What it refuses changes nothing: the button is there to press again. */
export const LidarScannerContainer = ({lidarType, onScan}: LidarScannerContainerProps) => {
  const [isLidarAvailable, isChecking] = useLidarScanner();
  const [isStarted, setIsStarted] = useState(false);
  const [isCommandRunning, setIsCommandRunning] = useState(false);
  const [filePath, setFilePath] = useState('');
  const scanner = useRef<ScannerCommands>(null);
  /** A scan that comes after the user has left is not wanted any more. */
  const isOpen = useRef(true);
  useEffect(() => {
    // Set again on each run, because React may clean up and rerun an effect on the same ref, and
    // end would then stay silent for good.
    isOpen.current = true;
    return () => {
      isOpen.current = false;
    };
  }, []);
  const isPointCloud = lidarType === LidarType.PointCloud;

  // Its promise doesn't reject when a command fails, so callers may await it or drop it without a
  // catch of their own. With no scanner mounted, run isn't called.
  const command = async (run: (commands: ScannerCommands) => Promise<void>) => {
    try {
      if (scanner.current) {
        await run(scanner.current);
      }
    } catch (error) {
      console.debug('The scanner refused a command', error);
    }
  };

  const commandInTurn = async (run: (commands: ScannerCommands) => Promise<void>) => {
    setIsCommandRunning(true);
    await command(run);
    // Reached after a refusal too, since command has caught it; otherwise the buttons would stay
    // busy.
    setIsCommandRunning(false);
  };

  const end = (path?: string) => {
    if (isOpen.current) {
      // Cleared before onScan, so that a second call, such as a late stop after closing, reports
      // nothing.
      isOpen.current = false;
      onScan(path);
    }
  };

  const start = () =>
    commandInTurn(async commands => {
      await (isPointCloud
        ? commands.startScanningPointCloud()
        : commands.startScanningMeshObject());
      // Runs only once the native start has resolved; a refusal leaves isStarted as it was.
      setIsStarted(true);
    });

  const stop = async () => {
    await commandInTurn(async commands => {
      const path = await (isPointCloud
        ? commands.stopScanningPointCloud()
        : commands.stopScanningMeshObject());
      if (path && isPointCloud) {
        // Not awaited: the path is already here, and the result needn't wait for the scanner to
        // shut down.
        void command(({cancel}) => cancel());
        end(path);
      } else {
        setFilePath(path ?? '');
      }
    });
    setIsStarted(false);
  };

  return (
    <LidarScanner
      scanner={scanner}
      isPointCloud={isPointCloud}
      isLidarAvailable={isLidarAvailable}
      isStarted={isStarted}
      isBusy={isCommandRunning || isChecking}
      filePath={filePath}
      onStart={start}
      onStop={stop}
      onClose={() => {
        setIsStarted(false);
        void command(({cancel}) => cancel());
        end();
      }}
      onSubmit={() => end(filePath)}
      onReset={() => setFilePath('')}
      onToggleBackground={() => command(commands => commands.togglePointCloudBackgound())}
      onTogglePreview={() => command(commands => commands.togglePointCloudPreview())}
    />
  );
};
