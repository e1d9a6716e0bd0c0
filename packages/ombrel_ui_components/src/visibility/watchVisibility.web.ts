import type { ComponentRef } from 'react';
import type { View } from 'react-native';
import { visibleFraction } from './visibleFraction';

export function watchVisibility(
  view: ComponentRef<typeof View>,
  threshold: number,
  onChange: (fraction: number) => void,
): () => void {
  const observer = new IntersectionObserver(
    (entries) => onChange(visibleFraction(entries.at(-1)!.intersectionRatio, 1)),
    { threshold: Math.min(threshold, 0.99) },
  );
  observer.observe(view as unknown as Element);
  return () => observer.disconnect();
}
