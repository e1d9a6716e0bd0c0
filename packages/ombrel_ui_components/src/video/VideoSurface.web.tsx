import { useLayoutEffect, useRef } from 'react';
import type { SystemPlayer } from './SystemPlayer.web';
import type { VideoPlayer } from './VideoPlayer';

/** The picture of a video, whole, as large as its box allows. One player shows in one surface at a time. */
export function VideoSurface({ player }: { player: VideoPlayer }) {
  const box = useRef<HTMLDivElement>(null);
  useLayoutEffect(() => {
    box.current!.append((player as unknown as SystemPlayer).element);
  }, [player]);
  return <div ref={box} aria-hidden style={{ position: 'absolute', inset: 0, pointerEvents: 'none' }} />;
}
