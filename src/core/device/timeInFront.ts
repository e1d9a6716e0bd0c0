import { isAppInForeground } from './appLifecycle';

/** Calls `onStretch` with the length of each period in the foreground, until the returned function is called. */
export function measureTimeInFront(onStretch: (milliseconds: number) => void): () => void {
  let since: number | undefined;
  const begin = () => {
    since ??= performance.now();
  };
  const end = () => {
    if (since === undefined) return;
    const milliseconds = Math.round(performance.now() - since);
    since = undefined;
    onStretch(milliseconds);
  };
  if (isAppInForeground.value) begin();
  const stopFollowing = isAppInForeground.subscribe((isInFront) => (isInFront ? begin() : end()));
  return () => {
    stopFollowing();
    end();
  };
}
