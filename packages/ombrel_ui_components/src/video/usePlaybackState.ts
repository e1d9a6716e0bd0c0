import { useSyncExternalStore } from 'react';
import { nothingPlayed, type PlaybackState, type VideoPlayer } from './VideoPlayer';

/** Follows what `read` takes of a player's state, and draws again only when that changes. */
export function usePlaybackState<Value>(
  player: VideoPlayer | undefined,
  read: (state: PlaybackState) => Value,
): Value {
  const current = () => read(player?.state ?? nothingPlayed);
  return useSyncExternalStore(player?.subscribe ?? followNothing, current, current);
}

const followNothing = () => () => {};
