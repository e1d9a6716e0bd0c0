// What all of Expo's native modules stand on.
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

/** Runs inside the app's engine, where the classes that the app extends have to come from. */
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
    /** A promise of this engine for one of Node's. */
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
 * Native modules that belong together. `modules` runs inside the app's engine and sees nothing of the file around it;
 * what it needs of Node is its `host`.
 */
export const nativePart = <Host>(part: Part<Host>) => part;
