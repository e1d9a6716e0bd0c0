import { useEffect, useState } from 'react';

/** Returns the remaining seconds of a countdown that started at the time `since` and lasts `seconds`. */
export function useSecondsLeft(since: number, seconds: number): number {
  const [now, setNow] = useState(Date.now);
  const end = since + seconds * 1000;
  useEffect(() => {
    const tick = () => {
      setNow(Date.now());
      if (Date.now() >= end) clearInterval(timer);
    };
    const timer = setInterval(tick, 1000);
    tick();
    return () => clearInterval(timer);
  }, [end]);
  return Math.min(seconds, Math.max(0, Math.ceil((end - now) / 1000)));
}
