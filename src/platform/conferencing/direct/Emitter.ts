import type {LibraryListener} from '../types';

export class Emitter {
  private listeners = new Map<string, Set<LibraryListener>>();

  on(event: string, listener: LibraryListener) {
    this.listeners.set(event, (this.listeners.get(event) ?? new Set()).add(listener));
  }

  off(event: string, listener: LibraryListener) {
    this.listeners.get(event)?.delete(listener);
  }

  emit(event: string, ...values: unknown[]) {
    for (const listener of [...(this.listeners.get(event) ?? [])]) {
      listener(...values);
    }
  }
}
