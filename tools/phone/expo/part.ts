// The basis of all simulated Expo modules.
import type { Request } from '../requests.ts';
import type { Runtime } from '../runtime.ts';
import type { Edges, Loose, Permission, Platform, Storage } from '../types.ts';

export interface Surroundings {
  app: Runtime;
  platform: Platform;
  project: string;
  insets: Edges;
  request: Request;
  emit: (name: string, ...args: unknown[]) => void;
  storage: Storage;
  link?: string;
  language: string;
  locateAsset: (url: string) => string;
  players: { playing: boolean; pause: () => void }[];
}

/** Runs inside the app's engine, because the app extends these classes. */
export const createClasses = (
  guard: (work: unknown, ...args: unknown[]) => void,
  stateOf: (permission: Permission, isAsked: boolean) => unknown,
) => {
  class EventEmitter {
    listeners = new Map<string, Set<unknown>>();
    startObserving?: (name: string) => void;
    addListener(name: string, listener: unknown) {
      const all = this.listeners.get(name) ?? new Set();
      this.listeners.set(name, all.add(listener));
      if (all.size === 1) this.startObserving?.(name);
      return { remove: () => this.removeListener(name, listener) };
    }
    removeListener(name: string, listener: unknown) {
      this.listeners.get(name)?.delete(listener);
    }
    removeAllListeners(name: string) {
      this.listeners.delete(name);
    }
    listenerCount(name: string) {
      return this.listeners.get(name)?.size ?? 0;
    }
    emit(name: string, ...args: unknown[]) {
      for (const listener of [...(this.listeners.get(name) ?? [])]) guard(listener, ...args);
    }
  }
  class NativeModule extends EventEmitter {}
  let lastId = 0;
  class SharedObject extends EventEmitter {
    __expo_shared_object_id__ = ++lastId;
    release() {}
  }
  class SharedRef extends SharedObject {
    nativeRefType = 'unknown';
  }
  const permission = (name: Permission) => ({
    getPermissionsAsync: async () => stateOf(name, false),
    requestPermissionsAsync: async () => stateOf(name, true),
  });
  return {
    EventEmitter,
    NativeModule,
    SharedObject,
    SharedRef,
    /** Converts a promise of Node into one of the app's engine. */
    async answer<Value>(work: Promise<Value>) {
      try {
        return await work;
      } catch (error) {
        throw new Error(String(error));
      }
    },
    nothing: () => {},
    later: async () => undefined,
    permission,
  };
};
export type Classes = ReturnType<typeof createClasses>;

interface Part<Host> {
  host: (phone: Surroundings) => Host;
  modules: (classes: Classes, host: Host) => Record<string, Loose>;
}
/**
 * Defines a group of native modules. `modules` runs inside the app's engine, so it can't use anything else from its
 * file. Everything that it needs from Node is passed as `host`.
 */
export const nativePart = <Host>(part: Part<Host>) => part;
