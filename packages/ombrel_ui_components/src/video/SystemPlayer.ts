import { createVideoPlayer } from 'expo-video';
import { AppState } from 'react-native';
import { aspectRatioOf, nothingPlayed, type PlaybackState, type VideoPlayer } from './VideoPlayer';

/** The phone's own player. */
export class SystemPlayer implements VideoPlayer {
  readonly native;
  #state = nothingPlayed;
  #listeners = new Set<() => void>();
  #isWanted = false;
  /** Phones pause a video when the app goes to the background, but don't resume it afterwards. */
  #comingBack = AppState.addEventListener('change', (state) => {
    if (state === 'active' && this.#isWanted) this.native.play();
  });

  constructor(source: string) {
    this.native = createVideoPlayer(source);
    this.native.loop = true;
    this.native.audioMixingMode = 'doNotMix';
    this.native.timeUpdateEventInterval = 0.25;
    this.native.addListener('sourceLoad', ({ duration, availableVideoTracks }) => {
      const size = availableVideoTracks[0]?.size;
      this.#change({ duration, ...(size && { aspectRatio: aspectRatioOf(size) }) });
    });
    this.native.addListener('videoTrackChange', ({ videoTrack }) => {
      if (videoTrack) this.#change({ aspectRatio: aspectRatioOf(videoTrack.size) });
    });
    this.native.addListener('statusChange', ({ status, error }) =>
      this.#change({ isReady: this.#state.isReady || status === 'readyToPlay', error: error?.message }),
    );
    this.native.addListener('playingChange', () => this.#change({ isPlaying: this.native.playing }));
    this.native.addListener('timeUpdate', ({ currentTime, bufferedPosition }) =>
      this.#change({ position: currentTime, buffered: [{ start: 0, end: Math.max(0, bufferedPosition) }] }),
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
    this.#isWanted = true;
    this.native.play();
  }

  pause() {
    this.#isWanted = false;
    this.native.pause();
  }

  seekTo(seconds: number) {
    this.native.currentTime = seconds;
    this.#change({ position: seconds });
  }

  setMuted(isMuted: boolean) {
    this.native.muted = isMuted;
  }

  release() {
    this.#listeners.clear();
    this.#comingBack.remove();
    this.native.release();
  }

  #change(changes: Partial<PlaybackState>) {
    this.#state = { ...this.#state, ...changes };
    for (const listener of [...this.#listeners]) listener();
  }
}
