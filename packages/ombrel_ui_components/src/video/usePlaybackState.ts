import { useSyncExternalStore } from 'react';
import { initialPlaybackState, type PlaybackState, type VideoPlayer } from './VideoPlayer';

/** Returns what `read` selects from a player's state, and re-renders only when that changes. */
export function usePlaybackState<Value>(
  player: VideoPlayer | undefined,
  read: (state: PlaybackState) => Value,
): Value {
  const current = () => read(player?.state ?? initialPlaybackState);
  return useSyncExternalStore(player?.subscribe ?? subscribeToNothing, current, current);
}

const subscribeToNothing = () => () => {};
