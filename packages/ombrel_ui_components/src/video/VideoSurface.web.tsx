import { useLayoutEffect, useRef } from 'react';
import type { SystemPlayer } from './SystemPlayer.web';
import type { VideoSurfaceProps } from './VideoPlayer';

/** Shows the picture of a video in the size of its container. A player can be shown in only one surface at a time. */
export function VideoSurface({ player, fit = 'contain' }: VideoSurfaceProps) {
  const box = useRef<HTMLDivElement>(null);
  useLayoutEffect(() => {
    (player as unknown as SystemPlayer).showIn(box.current!, fit);
  }, [player, fit]);
  return <div ref={box} aria-hidden style={{ position: 'absolute', inset: 0, pointerEvents: 'none' }} />;
}
