import { useLayoutEffect, useRef } from 'react';
import type { SystemPlayer } from './SystemPlayer.web';
import type { VideoSurfaceProps } from './VideoPlayer';

/** The picture of a video, as large as its box allows. One player shows in one surface at a time. */
export function VideoSurface({ player, fit = 'contain' }: VideoSurfaceProps) {
  const box = useRef<HTMLDivElement>(null);
  useLayoutEffect(() => {
    (player as unknown as SystemPlayer).showIn(box.current!, fit);
  }, [player, fit]);
  return <div ref={box} aria-hidden style={{ position: 'absolute', inset: 0, pointerEvents: 'none' }} />;
}
