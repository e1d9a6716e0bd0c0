// @vitest-environment jsdom
import { backend } from '../../../../tools/testBackend';
import { afterEach, beforeEach, expect, test, vi, type MockInstance } from 'vitest';
import { AnalyticsClient } from '../../../core/analytics/AnalyticsClient';
import { isAppInForeground } from '../../../core/device/appLifecycle';
import { parsePrivateProfile } from '../../../core/session/privateProfile';
import { UserStore } from '../../../core/session/UserStore';
import { locate, resetLocator } from '../../../dependency_injection/locator';
import { reportTimeInApp } from '../../app_shell/domain/reportTimeInApp';
import { parsePost } from './parsePost';
import { PostTimer } from './PostTimer';
import { startCommentsTimer } from './useCommentsTimer';

let log: MockInstance<AnalyticsClient['log']>;
const reportedDurations = (operation: string) =>
  backend.controls.requests.of(operation).map(({ variables }) => variables.duration);

beforeEach(() => {
  vi.useFakeTimers({ toFake: ['performance'] });
  vi.spyOn(console, 'error').mockImplementation(() => {});
  resetLocator();
  log = vi.spyOn(locate(AnalyticsClient), 'log').mockReturnValue();
  locate(UserStore).publish(parsePrivateProfile({ id: 'me' }));
  isAppInForeground.publish(true);
});
afterEach(() => vi.useRealTimers());

const passTime = (milliseconds: number) => vi.advanceTimersByTime(milliseconds);

test('the time on a post excludes time in the background, and isn’t reported after signing out', async () => {
  const stop = new PostTimer(parsePost({ id: 'timed' }).post).start();
  passTime(3200);
  isAppInForeground.publish(false);
  passTime(60_000);
  isAppInForeground.publish(true);
  passTime(1900);
  stop();
  // These are separate requests, which can arrive in any order.
  await vi.waitFor(() =>
    expect(new Set(reportedDurations('savePostScreenTime'))).toEqual(new Set([3200, 1900])),
  );
  expect(log.mock.calls.map(([, properties]) => properties)).toEqual([
    { post_id: 'timed', post_type: 'TEXT', watch_time: 3 },
    { post_id: 'timed', post_type: 'TEXT', watch_time: 1 },
  ]);

  const end = new PostTimer(parsePost({ id: 'timed' }).post).start();
  locate(UserStore).publish(parsePrivateProfile({}));
  end();
  expect(log).toHaveBeenCalledTimes(2);
});

test('comments shown twice at once, beside a video and on the page below it, are timed once', async () => {
  const stopForPage = startCommentsTimer('v');
  passTime(1000);
  const stopForVideo = startCommentsTimer('v');
  passTime(1000);
  stopForPage();
  passTime(500);
  stopForVideo();
  await vi.waitFor(() => expect(reportedDurations('savePostScreenTime')).toContain(2500));
  expect(reportedDurations('savePostScreenTime')).not.toContain(1000);
});

test('a video reports how often it was watched in full, added up over all visits', () => {
  const video = { id: 'v', type: 'VIDEO', videoContent: { duration: 10 } };
  const timer = new PostTimer(parsePost(video).post);
  for (const visit of [25_000, 12_000]) {
    const stop = timer.start();
    passTime(visit);
    stop();
  }
  expect(log.mock.calls.map(([, properties]) => properties)).toMatchObject([
    { watch_time: 5, times_watched: 2, video_total_time: 10 },
    { watch_time: 2, times_watched: 3 },
  ]);
});

test('the time in the app is reported in milliseconds', async () => {
  const end = reportTimeInApp();
  passTime(2900);
  isAppInForeground.publish(false);
  end();
  await vi.waitFor(() => expect(reportedDurations('saveAppScreenTime')).toEqual([2900]));
});
