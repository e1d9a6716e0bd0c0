const longestPause = 30_000;

/** Aborts a request after 30 seconds without progress, however long it takes in total. Call it before `send`. */
export function abortWhenStalled(request: XMLHttpRequest) {
  let pause: ReturnType<typeof setTimeout>;
  const waitOn = () => {
    clearTimeout(pause);
    pause = setTimeout(() => request.abort(), longestPause);
  };
  request.upload.addEventListener('progress', waitOn);
  request.addEventListener('progress', waitOn);
  request.addEventListener('loadend', () => clearTimeout(pause));
  waitOn();
}
