import { isAppInForeground } from './appLifecycle';

/** Calls `onPeriod` with the length of each period in the foreground, until the returned function is called. */
export function measureTimeInFront(onPeriod: (milliseconds: number) => void): () => void {
  let startedAt: number | undefined;
  const begin = () => {
    startedAt ??= performance.now();
  };
  const end = () => {
    if (startedAt === undefined) return;
    const milliseconds = Math.round(performance.now() - startedAt);
    startedAt = undefined;
    onPeriod(milliseconds);
  };
  if (isAppInForeground.value) begin();
  const unsubscribe = isAppInForeground.subscribe((isInFront) => (isInFront ? begin() : end()));
  return () => {
    unsubscribe();
    end();
  };
}
