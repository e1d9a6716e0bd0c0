// Reads the properties and events of Expo's native views from the Kotlin and Swift sources of their packages.
import { globSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import type { Untyped } from '../types.ts';
import type { PhoneContext } from './defineModules.ts';

const packageNames: Record<string, string> = {
  ExpoImage: 'expo-image',
  ExpoVideo: 'expo-video',
  ExpoBlur: 'expo-blur',
  ExpoCamera: 'expo-camera',
};

export function createViewConfigs(
  { app, platform, project }: PhoneContext,
  reportMissing: (name: string) => void,
) {
  const configs = new Map<string, Untyped>();

  function readConfig(moduleName: string, key: string) {
    const folder = join(project, 'node_modules', packageNames[moduleName] ?? 'none', platform);
    const files = globSync('**/*Module.{kt,swift}', { cwd: folder });
    const source = files.map((file) => readFileSync(join(folder, file), 'utf8')).join('\n');
    if (!source) reportMissing(`view ${key}`);
    const singleProps = [...source.matchAll(/\bProp(?:Group)?(?:<[^>]*>)?\(\s*"(\w+)"/g)].map(
      ([, name]) => name,
    );
    const findNamesInLists = (pattern: RegExp) =>
      [...source.matchAll(pattern)].flatMap(([list]) =>
        [...list.matchAll(/"(\w+)"/g)].map(([, name]) => name!),
      );
    const groupedProps = findNamesInLists(/\bPropGroup\([\s\S]*?\)/g);
    const events = findNamesInLists(/\b(?:Events\(|\w+Events = )[\s\S]*?[)\]]/g);
    return app.copy({
      validAttributes: Object.fromEntries([...singleProps, ...groupedProps].map((name) => [name, true])),
      directEventTypes: Object.fromEntries(
        events.map((name) => [name.replace(/^on/, 'top'), { registrationName: name }]),
      ),
    });
  }

  return (moduleName: string, viewName = '') => {
    const key = `${moduleName}/${viewName}`;
    if (!configs.has(key)) configs.set(key, readConfig(moduleName, key));
    return configs.get(key);
  };
}
