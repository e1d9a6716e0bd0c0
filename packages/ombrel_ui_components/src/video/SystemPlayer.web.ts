import { aspectRatioOf, initialPlaybackState, type VideoPlayer } from './VideoPlayer';

const stateEvents = [
  'loadedmetadata',
  'durationchange',
  'progress',
  'play',
  'pause',
  'timeupdate',
  'seeking',
  'error',
] as const;

/** Has its own video element, which keeps playing when it is moved from one view to another. */
export class SystemPlayer implements VideoPlayer {
  readonly #element = document.createElement('video');
  #state = initialPlaybackState;
  #listeners = new Set<() => void>();
  #isUnmutedAutoplayBlocked = false;
  #releaseController = new AbortController();

  constructor(source: string) {
    const element = this.#element;
    element.style.cssText = 'display: block; width: 100%; height: 100%';
    element.loop = true;
    element.playsInline = true;
    element.disablePictureInPicture = true;
    const { signal } = this.#releaseController;
    for (const event of stateEvents) element.addEventListener(event, this.#updateState, { signal });
    this.#pauseInHiddenTab(signal);
    element.src = source;
  }

  get state() {
    return this.#state;
  }

  readonly subscribe = (listener: () => void) => {
    this.#listeners.add(listener);
    return () => void this.#listeners.delete(listener);
  };

  showIn(box: HTMLElement, fit: 'contain' | 'cover') {
    this.#element.style.objectFit = fit;
    box.append(this.#element);
  }

  play() {
    this.#element.play().catch((error: DOMException) => {
      if (error.name === 'NotAllowedError' && !this.#element.muted) this.#setUnmutedAutoplayBlocked(true);
    });
  }

  pause() {
    this.#setUnmutedAutoplayBlocked(false);
    this.#element.pause();
  }

  seekTo(seconds: number) {
    this.#element.currentTime = seconds;
  }

  setMuted(isMuted: boolean) {
    this.#element.muted = isMuted;
    if (!isMuted || !this.#isUnmutedAutoplayBlocked) return;
    this.#setUnmutedAutoplayBlocked(false);
    this.play();
  }

  release() {
    this.#releaseController.abort();
    this.#listeners.clear();
    this.#element.pause();
    // The only way to make browsers close the connection and free the decoder at once.
    this.#element.removeAttribute('src');
    this.#element.load();
    this.#element.remove();
  }

  #setUnmutedAutoplayBlocked(isBlocked: boolean) {
    if (isBlocked === this.#isUnmutedAutoplayBlocked) return;
    this.#isUnmutedAutoplayBlocked = isBlocked;
    this.#updateState();
  }

  #updateState = () => {
    const element = this.#element;
    const { buffered, error } = element;
    this.#state = {
      isReady: element.readyState >= element.HAVE_METADATA,
      isPlaying: !element.paused,
      position: element.currentTime,
      duration: Number.isFinite(element.duration) ? element.duration : 0,
      buffered: Array.from({ length: buffered.length }, (_, i) => ({
        start: buffered.start(i),
        end: buffered.end(i),
      })),
      aspectRatio: aspectRatioOf({ width: element.videoWidth, height: element.videoHeight }),
      error: error ? error.message || `code ${error.code}` : undefined,
      isUnmutedAutoplayBlocked: this.#isUnmutedAutoplayBlocked,
    };
    for (const listener of [...this.#listeners]) listener();
  };

  #pauseInHiddenTab(signal: AbortSignal) {
    let wasPlaying = false;
    const onChange = () => {
      if (document.hidden) {
        wasPlaying = this.#state.isPlaying;
        this.pause();
      } else if (wasPlaying) this.play();
    };
    document.addEventListener('visibilitychange', onChange, { signal });
  }
}
