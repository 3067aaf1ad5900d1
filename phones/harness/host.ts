import type {Device} from './device';
import type {Engine} from './engine';

/** What a native module can reach: the phone that it is part of, and the running app. */
export type Host = {
  device: Device;
  engine: Engine;
  /** An event of React Native's own kind. */
  emit(event: string, detail?: unknown): void;
  /** An event of one of Expo's modules. */
  emitFrom(module: string, event: string, ...details: unknown[]): void;
  /** Shows a page or picker of the phone's own over the app. Gives its end. */
  coverAll(): () => void;
  log(line: string): void;
};

/** Constants and functions by name. */
export type NativeModule = Record<string, unknown>;

/** The modules of one library, by the names under which the app asks for them. */
export type NativeLibrary = (host: Host) => Record<string, NativeModule>;
