import type { Page, Request } from '@playwright/test';

/** Counts the compressed bytes that a page and its workers receive, until the answer is called. */
export function countReceived(page: Page) {
  const sizes: Promise<number>[] = [];
  const count = (request: Request) => void sizes.push(sizeOf(request));
  page.on('requestfinished', count);
  return async () => {
    page.off('requestfinished', count);
    return (await Promise.all(sizes)).reduce((all, size) => all + size, 0);
  };
}

async function sizeOf(request: Request): Promise<number> {
  const { responseBodySize } = await request.sizes();
  // The browser doesn't tell the size of a worker's own script.
  return responseBodySize || Number(await (await request.response())?.headerValue('content-length'));
}
