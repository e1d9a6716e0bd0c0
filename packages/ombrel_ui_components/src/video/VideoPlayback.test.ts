import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { VideoPlayback, type VideoSettings } from './VideoPlayback';
import { initialPlaybackState, type PlaybackState, type VideoPlayer } from './VideoPlayer';

class FakePlayer implements VideoPlayer {
  state: PlaybackState = initialPlaybackState;
  isMuted = false;
  isReleased = false;
  #listeners = new Set<() => void>();

  subscribe = (listener: () => void) => {
    this.#listeners.add(listener);
    return () => void this.#listeners.delete(listener);
  };
  changeState(changes: Partial<PlaybackState>) {
    this.state = { ...this.state, ...changes };
    for (const listener of this.#listeners) listener();
  }
  play = () => this.changeState({ isPlaying: true });
  pause = () => this.changeState({ isPlaying: false });
  seekTo = (position: number) => this.changeState({ position });
  setMuted(isMuted: boolean) {
    this.isMuted = isMuted;
  }
  release() {
    this.isReleased = true;
    this.#listeners.clear();
  }
}

const players: FakePlayer[] = [];
const playbacks: VideoPlayback[] = [];
const log = vi.fn();

function show(settings: Partial<VideoSettings> = {}) {
  const createPlayer = () => {
    players.push(new FakePlayer());
    return players.at(-1)!;
  };
  const playback = new VideoPlayback(createPlayer, log);
  playbacks.push(playback);
  playback.configure({ source: 'https://a.test/cat.mp4', paused: false, muted: false, ...settings });
  playback.setVisible(true);
  return playback;
}

const isPlaying = (playback: VideoPlayback) => playback.player?.state.isPlaying;

beforeEach(() => void vi.useFakeTimers());
afterEach(() => {
  for (const playback of playbacks.splice(0)) playback.close();
  expect(players.splice(0).every((player) => player.isReleased)).toBe(true);
  log.mockClear();
  vi.useRealTimers();
});

test('a video resumes after 9.9 seconds out of view, and restarts after 10 seconds', () => {
  const playback = show();
  const first = playback.player;
  playback.setVisible(false);
  expect(isPlaying(playback)).toBe(false);
  vi.advanceTimersByTime(9900);
  playback.setVisible(true);
  expect(playback.player).toBe(first);
  expect(isPlaying(playback)).toBe(true);

  playback.setVisible(false);
  playback.configure({ source: 'https://a.test/cat.mp4', paused: true, muted: false });
  playback.configure({ source: 'https://a.test/cat.mp4', paused: false, muted: false });
  vi.advanceTimersByTime(10_000);
  expect(playback.player).toBeUndefined();
  playback.setVisible(true);
  expect(isPlaying(playback)).toBe(true);
  expect(players).toHaveLength(2);
});

test('only the latest visible video plays, and the previous one resumes when the latest is out of view', () => {
  const first = show();
  const second = show();
  expect([isPlaying(first), isPlaying(second)]).toEqual([false, true]);
  first.player!.play(); // as a media key does
  expect(isPlaying(first)).toBe(false);
  second.pause();
  expect(isPlaying(first)).toBe(false);
  second.setVisible(false);
  expect(isPlaying(first)).toBe(true);
});

test('a video that is paused, or has no source, never plays', () => {
  expect(isPlaying(show({ paused: true }))).toBe(false);
  expect(show({ source: '' }).player).toBeUndefined();
});

test('a new source and a new mute setting reach the player', () => {
  const playback = show({ muted: true });
  expect(players[0]!.isMuted).toBe(true);
  playback.configure({ source: '/recorded.mp4', paused: false, muted: false });
  expect(players).toMatchObject([{ isReleased: true }, { isMuted: false, state: { isPlaying: true } }]);
});

test('playback is retried once for each new error', () => {
  const playback = show();
  for (const error of ['decoder lost', 'decoder lost', 'no connection']) {
    players.at(-1)!.changeState({ error });
    players.at(-1)!.changeState({ position: 1 });
    vi.advanceTimersByTime(500);
  }
  expect(players).toHaveLength(3);
  expect(log).toHaveBeenCalledTimes(2);
  expect(isPlaying(playback)).toBe(true);
});
