const stallTimeout = 30_000;

/** Aborts a request after 30 seconds without progress, however long it takes in total. Call it before `send`. */
export function abortWhenStalled(request: XMLHttpRequest) {
  let timer: ReturnType<typeof setTimeout>;
  const restartTimer = () => {
    clearTimeout(timer);
    timer = setTimeout(() => request.abort(), stallTimeout);
  };
  request.upload.addEventListener('progress', restartTimer);
  request.addEventListener('progress', restartTimer);
  request.addEventListener('loadend', () => clearTimeout(timer));
  restartTimer();
}
