import type { VideoPlayer } from './VideoPlayer';

export type VideoSettings = { source: string; paused: boolean; muted: boolean };

export const RETRY_AFTER = 500;
const RELEASE_AFTER = 10_000;

/** Visible views whose video may play, the latest last. Only the last one plays. */
const playableVideos: VideoPlayback[] = [];

/**
 * Plays the video of one view while the view is visible, and releases the player after ten seconds out of view. Only
 * one video plays at a time in the whole app. When its view disappears, the previous video resumes.
 */
export class VideoPlayback {
  #createPlayer: (source: string) => VideoPlayer;
  #log: (message: string) => void;
  #settings: VideoSettings = { source: '', paused: true, muted: false };
  #isVisible = false;
  #isPausedByUser = false;
  #player?: VideoPlayer;
  #aspectRatio = 1;
  #lastError?: string;
  #releaseTimer?: ReturnType<typeof setTimeout>;
  #retryTimer?: ReturnType<typeof setTimeout>;
  #listeners = new Set<() => void>();

  constructor(createPlayer: (source: string) => VideoPlayer, log: (message: string) => void) {
    this.#createPlayer = createPlayer;
    this.#log = log;
  }

  get player() {
    return this.#player;
  }

  /** Kept after the player is released, so that the content below the video doesn't move. */
  get aspectRatio() {
    return this.#aspectRatio;
  }

  readonly subscribe = (listener: () => void) => {
    this.#listeners.add(listener);
    return () => void this.#listeners.delete(listener);
  };

  configure(settings: VideoSettings) {
    const { source, paused } = this.#settings;
    this.#settings = settings;
    if (settings.source !== source) {
      this.#lastError = undefined;
      this.#aspectRatio = 1;
      this.#setPlayer(undefined);
    }
    this.#player?.setMuted(settings.muted);
    if (settings.source !== source || settings.paused !== paused) this.#update();
  }

  setVisible(isVisible: boolean) {
    this.#isVisible = isVisible;
    this.#isPausedByUser = false;
    clearTimeout(this.#releaseTimer);
    if (!isVisible) this.#releaseTimer = setTimeout(() => this.#setPlayer(undefined), RELEASE_AFTER);
    this.#update();
  }

  /** Called when the user starts the video. Like `pause`, this applies until the view appears or disappears. */
  play() {
    this.#isPausedByUser = false;
    this.#update();
  }

  pause() {
    this.#isPausedByUser = true;
    this.#player?.pause();
  }

  /** Loads the video again if it has failed. */
  retry() {
    if (!this.#player?.state.error) return;
    this.#lastError = undefined;
    this.#setPlayer(undefined);
    this.#update();
  }

  close() {
    this.setVisible(false);
    clearTimeout(this.#releaseTimer);
    this.#setPlayer(undefined);
  }

  /** Creates the player if it is needed, and determines which video in the app plays. */
  #update() {
    if (this.#isVisible && !this.#player && this.#settings.source) this.#start();
    const previous = playableVideos.at(-1);
    const index = playableVideos.indexOf(this);
    if (index >= 0) playableVideos.splice(index, 1);
    if (this.#isVisible && !this.#settings.paused) playableVideos.push(this);
    const current = playableVideos.at(-1);
    if (previous !== current) previous?.player?.pause();
    if (current && !current.#isPausedByUser) current.player?.play();
  }

  #start() {
    const player = this.#createPlayer(this.#settings.source);
    player.setMuted(this.#settings.muted);
    player.subscribe(() => this.#handleStateChange(player));
    this.#setPlayer(player);
  }

  #handleStateChange(player: VideoPlayer) {
    const { error, isPlaying, isReady, aspectRatio } = player.state;
    if (isReady && aspectRatio !== this.#aspectRatio) {
      this.#aspectRatio = aspectRatio;
      this.#notifyListeners();
    }
    // Media keys and headphones can start a video too.
    if (isPlaying && playableVideos.at(-1) !== this) player.pause();
    if (!error || error === this.#lastError) return;
    this.#lastError = error;
    this.#log(`error in video playback of ${this.#settings.source}\n: ${error}`);
    this.#retryTimer = setTimeout(() => {
      this.#setPlayer(undefined);
      this.#update();
    }, RETRY_AFTER);
  }

  #setPlayer(player: VideoPlayer | undefined) {
    if (player === this.#player) return;
    clearTimeout(this.#retryTimer);
    this.#player?.release();
    this.#player = player;
    this.#notifyListeners();
  }

  #notifyListeners() {
    for (const listener of [...this.#listeners]) listener();
  }
}
