import { expect, test, vi } from 'vitest';
import { abortWhenStalled } from './abortWhenStalled';

test.each(['up', 'down'])(
  'aborts a request 30 seconds after the last %sload progress, not earlier',
  (direction) => {
    vi.useFakeTimers();
    const request = Object.assign(new EventTarget(), { upload: new EventTarget(), abort: vi.fn() });
    abortWhenStalled(request as unknown as XMLHttpRequest);
    for (let i = 0; i < 5; i += 1) {
      vi.advanceTimersByTime(29_000);
      (direction === 'up' ? request.upload : request).dispatchEvent(new Event('progress'));
    }
    expect(request.abort).not.toHaveBeenCalled();
    vi.advanceTimersByTime(30_000);
    expect(request.abort).toHaveBeenCalledOnce();
  },
);
