import type { Page, Request } from '@playwright/test';

/**
 * Counts the compressed bytes that a page and its workers ask for. The answer tells them: all so far, or only what was
 * asked for up to a moment.
 */
export function countReceived(page: Page) {
  const requests: Request[] = [];
  page.on('requestfinished', (request) => requests.push(request));
  return async (until = Infinity) => {
    const early = requests.filter((request) => request.timing().startTime <= until);
    const sizes = await Promise.all(early.map(sizeOf));
    return sizes.reduce((all, size) => all + size, 0);
  };
}

async function sizeOf(request: Request): Promise<number> {
  const { responseBodySize } = await request.sizes();
  // The browser doesn't tell the size of a worker's own script.
  return responseBodySize || Number(await (await request.response())?.headerValue('content-length'));
}
