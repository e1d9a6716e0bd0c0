import type { Page, Request } from '@playwright/test';

/**
 * Records the requests of a page and its workers. Returns a function that adds up the compressed bytes of all responses
 * so far, or only of the requests that started before `until`.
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
  // The browser doesn't report the size of a worker's main script.
  return responseBodySize || Number(await (await request.response())?.headerValue('content-length'));
}
