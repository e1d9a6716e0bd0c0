import { isAppInForeground } from './appLifecycle';

/** Calls `onPeriod` with the length of each period in the foreground, until the returned function is called. */
export function measureTimeInFront(onPeriod: (milliseconds: number) => void): () => void {
  let startedAt: number | undefined;
  const startPeriod = () => {
    startedAt ??= performance.now();
  };
  const endPeriod = () => {
    if (startedAt === undefined) return;
    const milliseconds = Math.round(performance.now() - startedAt);
    startedAt = undefined;
    onPeriod(milliseconds);
  };
  if (isAppInForeground.value) startPeriod();
  const unsubscribe = isAppInForeground.subscribe((isInFront) => (isInFront ? startPeriod() : endPeriod()));
  return () => {
    unsubscribe();
    endPeriod();
  };
}
