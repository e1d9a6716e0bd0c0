import { useSyncExternalStore } from 'react';
import type { CircleProps } from './svg';
import { firstImages } from './firstImages';
import type { ImageName } from './images';

export type Size = { width: number; height: number };
type Icon = { path: string; viewBox?: string; color?: string; disc?: CircleProps };
export type Picture = { source: number } & Size;

const first: Partial<Record<ImageName, Icon | Picture>> = firstImages;
let all: Record<ImageName, Icon | Picture> | undefined;
const waiting = new Set<() => void>();

/**
 * Returns the icon or picture with this name. Those that the first pages don't need are downloaded with the first view
 * that shows one, so that the app starts faster.
 */
export function useImage(name: ImageName): Icon | Picture | undefined {
  return useSyncExternalStore(first[name] ? never : whenLoaded, () => first[name] ?? all?.[name]);
}

const never = () => () => {};

function whenLoaded(changed: () => void) {
  if (all) return never();
  if (waiting.size === 0) void loadAll();
  waiting.add(changed);
  return () => void waiting.delete(changed);
}

async function loadAll() {
  try {
    all = (await import('./images')).images;
  } catch {
    // The device is offline. Views request the images only once, so retry here.
    setTimeout(() => void loadAll(), 1000);
    return;
  }
  waiting.forEach((tell) => tell());
  waiting.clear();
}
