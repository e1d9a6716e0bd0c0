import { useSyncExternalStore } from 'react';
import type { CircleProps } from './svg';
import { firstImages } from './firstImages';
import type { ImageName } from './images';

export type Size = { width: number; height: number };
type Icon = { path: string; viewBox?: string; color?: string; disc?: CircleProps };
export type Picture = { source: number } & Size;

const preloadedImages: Partial<Record<ImageName, Icon | Picture>> = firstImages;
let allImages: Record<ImageName, Icon | Picture> | undefined;
const loadListeners = new Set<() => void>();

/**
 * Returns the icon or picture with this name. Those that the first pages don't need are downloaded with the first view
 * that shows one, so that the app starts faster.
 */
export function useImage(name: ImageName): Icon | Picture | undefined {
  return useSyncExternalStore(
    preloadedImages[name] ? subscribeToNothing : subscribeToLoad,
    () => preloadedImages[name] ?? allImages?.[name],
  );
}

const subscribeToNothing = () => () => {};

function subscribeToLoad(onLoad: () => void) {
  if (allImages) return subscribeToNothing();
  if (loadListeners.size === 0) void loadAll();
  loadListeners.add(onLoad);
  return () => void loadListeners.delete(onLoad);
}

async function loadAll() {
  try {
    allImages = (await import('./images')).images;
  } catch {
    // The device is offline. Views request the images only once, so retry here.
    setTimeout(() => void loadAll(), 1000);
    return;
  }
  loadListeners.forEach((listener) => listener());
  loadListeners.clear();
}
