import { describe, expect, it } from 'vitest';
import { messageTimeLabel } from './messageTimeLabel';
import { textTable } from './textTable';
import { timeAgo } from './timeAgo';
import { timeOfDay } from './timeOfDay';

const english = textTable('en');
const now = new Date(2026, 5, 15, 14, 30).getTime();
const minutes = 60_000;
const days = 24 * 60 * minutes;
const timeBeforeNow = (span: number) => new Date(now - span).toISOString();

it.each([
  [-5 * minutes, '0 seconds ago'],
  [1000, '1 second ago'],
  [minutes, '1 minute ago'],
  [59 * minutes, '59 minutes ago'],
  [60 * minutes, '1 hour ago'],
  [23 * 60 * minutes, '23 hours ago'],
  [days, 'Yesterday', '1 day ago'],
  [2 * days, '2 days ago'],
  [30 * days, 'Month ago', '1 month ago'],
  [364 * days, '12 months ago'],
  [365 * days, 'Year ago', '1 year ago'],
  [800 * days, '2 years ago'],
])('%d ms before now reads "%s"', (span, text, numeric = text) => {
  expect(timeAgo(timeBeforeNow(span), english, { now })).toBe(text);
  expect(timeAgo(timeBeforeNow(span), english, { now, isNumeric: true })).toBe(numeric);
});

describe('the time of a message', () => {
  const label = (time: string, uses24Hours = false, texts = english) =>
    messageTimeLabel(time, texts, { now, uses24Hours });

  it('is the hour and minute for today, in the format of the device and the language', () => {
    expect(label(timeBeforeNow(60 * minutes))).toMatch(/^1:30\sPM$/);
    expect(label(timeBeforeNow(60 * minutes), true)).toBe('13:30');
    expect(label(timeBeforeNow(60 * minutes), false, textTable('de'))).toBe('13:30');
    expect(label(timeBeforeNow(14 * 60 * minutes), true)).toBe('00:30');
  });

  it('is how long ago it was, for messages from earlier days', () => {
    expect(label(timeBeforeNow(15 * 60 * minutes))).toBe('15 hours ago');
    expect(label(timeBeforeNow(3 * days))).toBe('3 days ago');
  });

  it('follows a change of the time zone', () => {
    const originalZone = process.env.TZ;
    const times = ['Europe/Berlin', 'Asia/Tokyo'].map((zone) => {
      process.env.TZ = zone;
      return timeOfDay(new Date('2026-12-25T20:00:00Z'), english, true);
    });
    process.env.TZ = originalZone;
    expect(times).toEqual(['21:00', '05:00']);
  });

  it('is empty for an invalid time', () => expect(label('soon')).toBe(''));
});
