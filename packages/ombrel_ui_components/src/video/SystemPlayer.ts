import { createVideoPlayer } from 'expo-video';
import { AppState } from 'react-native';
import { aspectRatioOf, initialPlaybackState, type PlaybackState, type VideoPlayer } from './VideoPlayer';

/** The phone's own player. */
export class SystemPlayer implements VideoPlayer {
  readonly native;
  #state = initialPlaybackState;
  #listeners = new Set<() => void>();
  #shouldPlay = false;
  /** Phones pause a video when the app goes to the background, but don't resume it afterwards. */
  #appStateSubscription = AppState.addEventListener('change', (state) => {
    if (state === 'active' && this.#shouldPlay) this.native.play();
  });

  constructor(source: string) {
    this.native = createVideoPlayer(source);
    this.native.loop = true;
    this.native.audioMixingMode = 'doNotMix';
    this.native.timeUpdateEventInterval = 0.25;
    this.native.addListener('sourceLoad', ({ duration, availableVideoTracks }) => {
      const size = availableVideoTracks[0]?.size;
      this.#updateState({ duration, ...(size && { aspectRatio: aspectRatioOf(size) }) });
    });
    this.native.addListener('videoTrackChange', ({ videoTrack }) => {
      if (videoTrack) this.#updateState({ aspectRatio: aspectRatioOf(videoTrack.size) });
    });
    this.native.addListener('statusChange', ({ status, error }) =>
      this.#updateState({ isReady: this.#state.isReady || status === 'readyToPlay', error: error?.message }),
    );
    this.native.addListener('playingChange', () => this.#updateState({ isPlaying: this.native.playing }));
    this.native.addListener('timeUpdate', ({ currentTime, bufferedPosition }) =>
      this.#updateState({
        position: currentTime,
        buffered: [{ start: 0, end: Math.max(0, bufferedPosition) }],
      }),
    );
  }

  get state() {
    return this.#state;
  }

  readonly subscribe = (listener: () => void) => {
    this.#listeners.add(listener);
    return () => void this.#listeners.delete(listener);
  };

  play() {
    this.#shouldPlay = true;
    this.native.play();
  }

  pause() {
    this.#shouldPlay = false;
    this.native.pause();
  }

  seekTo(seconds: number) {
    this.native.currentTime = seconds;
    this.#updateState({ position: seconds });
  }

  setMuted(isMuted: boolean) {
    this.native.muted = isMuted;
  }

  release() {
    this.#listeners.clear();
    this.#appStateSubscription.remove();
    this.native.release();
  }

  #updateState(changes: Partial<PlaybackState>) {
    this.#state = { ...this.#state, ...changes };
    for (const listener of [...this.#listeners]) listener();
  }
}
