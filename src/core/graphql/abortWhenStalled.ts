const longestPause = 30_000;

/** Gives a request as long as its line needs, but breaks it off when no more bytes move. Call it before `send`. */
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
