// The base classes of all simulated Expo modules, and the function that defines these modules.
import type { RequestFunction } from '../requests.ts';
import type { Runtime } from '../runtime.ts';
import type { Edges, Permission, Platform, Storage, Untyped } from '../types.ts';

export interface PhoneContext {
  app: Runtime;
  platform: Platform;
  project: string;
  insets: Edges;
  request: RequestFunction;
  emit: (name: string, ...args: unknown[]) => void;
  storage: Storage;
  link?: string;
  language: string;
  locateAsset: (url: string) => string;
  videoPlayers: { playing: boolean; pause: () => void }[];
}

/** Creates Expo's base classes. Runs inside the app's engine, because the app extends them. */
export const createClasses = (
  callSafely: (callback: unknown, ...args: unknown[]) => void,
  getPermissionState: (permission: Permission, isAsked: boolean) => unknown,
) => {
  class EventEmitter {
    listeners = new Map<string, Set<unknown>>();
    startObserving?: (name: string) => void;
    addListener(name: string, listener: unknown) {
      const listeners = this.listeners.get(name) ?? new Set();
      this.listeners.set(name, listeners.add(listener));
      if (listeners.size === 1) this.startObserving?.(name);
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
      for (const listener of [...(this.listeners.get(name) ?? [])]) callSafely(listener, ...args);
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
  const createPermissionFunctions = (name: Permission) => ({
    getPermissionsAsync: async () => getPermissionState(name, false),
    requestPermissionsAsync: async () => getPermissionState(name, true),
  });
  return {
    EventEmitter,
    NativeModule,
    SharedObject,
    SharedRef,
    /** Converts a promise of Node into a promise of the app's engine. */
    async toAppPromise<Value>(promise: Promise<Value>) {
      try {
        return await promise;
      } catch (error) {
        throw new Error(String(error));
      }
    },
    noop: () => {},
    asyncNoop: async () => undefined,
    createPermissionFunctions,
  };
};
export type Classes = ReturnType<typeof createClasses>;

interface ModuleGroup<Host> {
  host: (context: PhoneContext) => Host;
  modules: (classes: Classes, host: Host) => Record<string, Untyped>;
}
/**
 * Defines a group of native modules. `modules` runs inside the app's engine, so it can't use anything else from its
 * file. Everything that it needs from Node is passed as `host`.
 */
export const defineModules = <Host>(group: ModuleGroup<Host>) => group;
