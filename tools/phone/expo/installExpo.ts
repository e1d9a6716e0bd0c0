// Simulates Expo's native side: `globalThis.expo` with the modules that the app uses.
import { randomUUID } from 'node:crypto';
import type { Untyped, Permission } from '../types.ts';
import { browser } from './browser.ts';
import { device } from './device.ts';
import { type Classes, createClasses, type PhoneContext } from './defineModules.ts';
import { camera, images, photos, videos } from './media.ts';
import { requests } from './requests.ts';
import { database, files, secrets } from './storage.ts';
import { createViewConfigs } from './viewConfigs.ts';

const moduleGroups = [device, requests, database, secrets, files, photos, camera, images, videos, browser];

/** Defines `globalThis.expo`. Runs inside the app's engine. */
const installGlobal = (classes: Classes, modules: Record<string, object>[], host: Untyped) => {
  const nativeModules: Record<string | symbol, unknown> = {};
  for (const group of modules)
    for (const name in group) nativeModules[name] = Object.assign(new classes.NativeModule(), group[name]);
  const { EventEmitter, NativeModule, SharedObject, SharedRef, asyncNoop, noop } = classes;
  const expo = {
    EventEmitter,
    NativeModule,
    SharedObject,
    SharedRef,
    modules: new Proxy(nativeModules, {
      get(target, name) {
        if (!(name in target) && typeof name === 'string' && name !== 'NativeModulesProxy')
          host.reportMissing(name);
        return target[name];
      },
    }),
    uuidv4: host.uuid,
    uuidv5: host.uuid,
    getViewConfig: host.getViewConfig,
    reloadAppAsync: asyncNoop,
    isRunningOnQuest: false,
    cacheDir: 'file:///cache/',
    documentsDir: 'file:///documents/',
    installOnUIRuntime: noop,
  };
  Object.assign(globalThis, { expo });
};

/** Android lets the app ask again after the first refusal, iOS doesn't. */
function simulatePermissions({ app, platform, storage: { permissions } }: PhoneContext) {
  const timesAsked = new Map<Permission, number>();
  return (permission: Permission, isAsked: boolean) => {
    if (isAsked && permissions?.get(permission) === 'whenAsked') permissions.delete(permission);
    const granted = !permissions?.has(permission);
    const count = (timesAsked.get(permission) ?? 0) + Number(isAsked);
    timesAsked.set(permission, count);
    const refusedStatus = count === 0 ? 'undetermined' : 'denied';
    return app.copy({
      granted,
      canAskAgain: granted || count < (platform === 'ios' ? 1 : 2),
      status: granted ? 'granted' : refusedStatus,
      expires: 'never',
    });
  };
}

export function installExpo(context: PhoneContext, reportMissing: (name: string) => void) {
  const { app } = context;
  const runInApp = (source: (...args: never[]) => unknown): Untyped =>
    app.run(`(${source.toString()})`, 'expo.js');
  const classes = runInApp(createClasses)(app.callSafely, simulatePermissions(context));
  const modules = moduleGroups.map((group) => runInApp(group.modules)(classes, group.host(context)));
  const getViewConfig = createViewConfigs(context, reportMissing);
  runInApp(installGlobal)(classes, modules, { reportMissing, getViewConfig, uuid: () => randomUUID() });
}
