// Simulates Expo's native side: `globalThis.expo` with the modules that the app uses.
import { randomUUID } from 'node:crypto';
import type { Loose, Permission } from '../types.ts';
import { browser } from './browser.ts';
import { device } from './device.ts';
import { type Classes, createClasses, type Surroundings } from './part.ts';
import { camera, images, photos, videos } from './pictures.ts';
import { requests } from './requests.ts';
import { database, files, secrets } from './storage.ts';
import { createViewConfigs } from './views.ts';

const parts = [device, requests, database, secrets, files, photos, camera, images, videos, browser];

/** Runs inside the app's engine. */
const publish = (classes: Classes, modules: Record<string, object>[], host: Loose) => {
  const found: Record<string | symbol, unknown> = {};
  for (const some of modules)
    for (const name in some) found[name] = Object.assign(new classes.NativeModule(), some[name]);
  const { EventEmitter, NativeModule, SharedObject, SharedRef, later, nothing } = classes;
  const expo = {
    EventEmitter,
    NativeModule,
    SharedObject,
    SharedRef,
    modules: new Proxy(found, {
      get(target, name) {
        if (!(name in target) && typeof name === 'string' && name !== 'NativeModulesProxy')
          host.missing(name);
        return target[name];
      },
    }),
    uuidv4: host.uuid,
    uuidv5: host.uuid,
    getViewConfig: host.getViewConfig,
    reloadAppAsync: later,
    isRunningOnQuest: false,
    cacheDir: 'file:///cache/',
    documentsDir: 'file:///documents/',
    installOnUIRuntime: nothing,
  };
  Object.assign(globalThis, { expo });
};

/** After a refusal, the app may ask once more on Android, and never again on iOS. */
function simulatePermissions({ app, platform, storage: { permissions } }: Surroundings) {
  const questions = new Map<Permission, number>();
  return (permission: Permission, isAsked: boolean) => {
    if (isAsked && permissions?.get(permission) === 'whenAsked') permissions.delete(permission);
    const granted = !permissions?.has(permission);
    const asked = (questions.get(permission) ?? 0) + Number(isAsked);
    questions.set(permission, asked);
    const refusal = asked === 0 ? 'undetermined' : 'denied';
    return app.copy({
      granted,
      canAskAgain: granted || asked < (platform === 'ios' ? 1 : 2),
      status: granted ? 'granted' : refusal,
      expires: 'never',
    });
  };
}

export function installExpo(phone: Surroundings, missing: (name: string) => void) {
  const { app } = phone;
  const inside = (work: (...args: never[]) => unknown): Loose => app.run(`(${work.toString()})`, 'expo.js');
  const classes = inside(createClasses)(app.guard, simulatePermissions(phone));
  const modules = parts.map((part) => inside(part.modules)(classes, part.host(phone)));
  const getViewConfig = createViewConfigs(phone, missing);
  inside(publish)(classes, modules, { missing, getViewConfig, uuid: () => randomUUID() });
}
