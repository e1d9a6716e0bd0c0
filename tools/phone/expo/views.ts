// Reads the properties and events of Expo's native views from the Kotlin and Swift sources of their packages.
import { globSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import type { Loose } from '../types.ts';
import type { Surroundings } from './part.ts';

const packages: Record<string, string> = {
  ExpoImage: 'expo-image',
  ExpoVideo: 'expo-video',
  ExpoBlur: 'expo-blur',
  ExpoCamera: 'expo-camera',
};

export function createViewConfigs({ app, platform, project }: Surroundings, missing: (name: string) => void) {
  const known = new Map<string, Loose>();

  function read(moduleName: string, key: string) {
    const folder = join(project, 'node_modules', packages[moduleName] ?? 'none', platform);
    const files = globSync('**/*Module.{kt,swift}', { cwd: folder });
    const source = files.map((file) => readFileSync(join(folder, file), 'utf8')).join('\n');
    if (!source) missing(`view ${key}`);
    const names = [...source.matchAll(/\bProp(?:Group)?(?:<[^>]*>)?\(\s*"(\w+)"/g)].map(([, name]) => name);
    const listed = (pattern: RegExp) =>
      [...source.matchAll(pattern)].flatMap(([list]) =>
        [...list.matchAll(/"(\w+)"/g)].map(([, name]) => name!),
      );
    const lists = listed(/\bPropGroup\([\s\S]*?\)/g);
    const events = listed(/\b(?:Events\(|\w+Events = )[\s\S]*?[)\]]/g);
    return app.copy({
      validAttributes: Object.fromEntries([...names, ...lists].map((name) => [name, true])),
      directEventTypes: Object.fromEntries(
        events.map((name) => [name.replace(/^on/, 'top'), { registrationName: name }]),
      ),
    });
  }

  return (moduleName: string, viewName = '') => {
    const key = `${moduleName}/${viewName}`;
    if (!known.has(key)) known.set(key, read(moduleName, key));
    return known.get(key);
  };
}
