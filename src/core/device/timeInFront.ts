import { appIsInFront } from './appLifecycle';

/** Measures from now on how long the app is in front, one stretch after the other, until it is called off. */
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
  if (appIsInFront.value) begin();
  const stopFollowing = appIsInFront.subscribe((isInFront) => (isInFront ? begin() : end()));
  return () => {
    stopFollowing();
    end();
  };
}
