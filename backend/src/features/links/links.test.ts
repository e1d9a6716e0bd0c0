/*
 * Tests link previews from the single address check up to the GraphQL query. The fetching tests
 * run against a real local server, with a filter that stands in for `isPublicAddress` and accepts
 * one loopback address, because the real filter would refuse any local server. The parser is
 * tested on plain strings, and the last test goes through the started backend, where a refusal
 * shows up as an outcome code.
 */
import { createServer, type RequestListener } from 'node:http';
import type { AddressInfo } from 'node:net';
import { expect, onTestFinished, test } from 'vitest';
import { outcomeOf } from '../../testing/sendRequest.ts';
import { backendStarter } from '../../testing/backendStarter.ts';
import { describeHtml } from './describeHtml.ts';
import { fetchPage } from './fetchPage.ts';
import { isPublicAddress } from './publicAddress.ts';

const start = backendStarter();

test.each([
  ['93.184.215.14', true],
  ['2606:2800:21f:cb07:6820:80da:af6b:8b2c', true],
  ['127.0.0.1', false],
  ['10.1.2.3', false],
  ['172.31.255.255', false],
  ['169.254.169.254', false],
  ['0.0.0.0', false],
  ['255.255.255.255', false],
  ['::1', false],
  ['::ffff:127.0.0.1', false],
  ['64:ff9b::7f00:1', false],
  ['2002:7f00:1::', false],
  ['fd00::1', false],
  ['fe80::1', false],
  ['example.org', false],
])('%s is a public address: %s', (address, expected) => expect(isPublicAddress(address)).toBe(expected));

/** Starts a local web server. `fetchHtml` fetches its pages, and treats only 127.0.0.1 as public. */
async function startWebServer(listener: RequestListener) {
  const server = createServer(listener);
  // Port 0 lets the system choose a free port. Listening on all IPv4 addresses means that a
  // wrongly permitted request to another loopback address could arrive here and be recorded.
  await new Promise<void>((ready) => server.listen(0, '0.0.0.0', ready));
  onTestFinished(() => {
    server.closeAllConnections();
    server.close();
  });
  const { port } = server.address() as AddressInfo;
  // Turns a failure into its message, so that a test can compare pages and errors in the same way.
  const fetchHtml = (path: string, host = '127.0.0.1') =>
    fetchPage(new URL(`http://${host}:${port}${path}`), (address) => address === '127.0.0.1').then(
      ({ html }) => html,
      (error: Error) => error.message,
    );
  return { port, fetchHtml };
}

test('follows redirects, but not into a private network', async () => {
  const requestedPaths: string[] = [];
  const { port, fetchHtml } = await startWebServer(({ url = '' }, response) => {
    requestedPaths.push(url);
    const [, host, next] = /^\/to\/([^/]+)(.*)/.exec(url) ?? [];
    if (host) response.writeHead(302, { location: `http://${host}:${port}${next}` }).end();
    else response.writeHead(200, { 'content-type': 'text/html' }).end('soup');
  });
  expect(await fetchHtml('/to/127.0.0.1/a')).toBe('soup');
  // A host name takes the other route through the check: `createFilteredLookup` filters its
  // addresses during the connection.
  expect(await fetchHtml('/to/localhost/b')).toBe('soup');
  // Forgets the permitted requests above, so that the list shows just what the refused ones
  // reached.
  requestedPaths.length = 0;
  expect(await fetchHtml('/to/127.0.0.2/secret')).toContain('not a public address');
  // An IPv4 address written as IPv6 is a different string to the filter, so it is refused before a
  // request is sent.
  expect(await fetchHtml('/secret', '[::ffff:127.0.0.2]')).toContain('not a public address');
  // The first hop was served, but neither `/secret` was requested.
  expect(requestedPaths).toEqual(['/to/127.0.0.2/secret']);
  // Nine hops are more than the five redirects allowed, so fetching stops after the sixth
  // response.
  expect(await fetchHtml('/to/127.0.0.1'.repeat(9))).toBe('too many redirects');
  // Without the second argument, the real `isPublicAddress` applies and refuses loopback
  // addresses.
  await expect(fetchPage(new URL(`http://localhost:${port}`))).rejects.toThrow('not a public address');
});

test('reads only the beginning of a page, and no other types of content', async () => {
  const { fetchHtml } = await startWebServer(({ url }, response) => {
    response.writeHead(200, { 'content-type': url === '/film' ? 'video/mp4' : 'text/html; charset=latin1' });
    const writeMore = () => {
      // Writes until the buffer is full, then continues on `drain`, so the body never ends by
      // itself.
      while (response.write(Buffer.alloc(64 * 1024, 0xe9)));
      response.once('drain', writeMore);
    };
    writeMore();
  });
  const html = await fetchHtml('/endless');
  // In latin1 each byte is one character and 0xe9 is "é", so the length in characters equals the
  // byte limit. Decoding as UTF-8 would give another first character.
  expect([html.length, html[0]]).toEqual([512 * 1024, 'é']);
  expect(await fetchHtml('/film')).toContain('expected an HTML page');
});

test.each([
  [
    'by its meta tags',
    `<TITLE>no</TITLE><meta content="Soup &amp; &#x1F35C; > bread" property="og:title"><meta name=description content='hot'>
     <meta property="og:image" content="/soup.png">`,
    ['Soup & 🍜 > bread', 'hot', 'https://www.example.org/soup.png'],
  ],
  ['by its title if it has no meta tags', '<head><title lang="en">\n Soup </title>', ['Soup', '', '']],
  [
    'without a picture whose address is no web address',
    '<meta property="og:image" content="javascript:alert(1)">',
    ['', '', ''],
  ],
])('describes a page %s', (_, html, expected) => {
  const { title, description, imageUrl } = describeHtml(html, new URL('https://www.example.org/a'));
  expect([title, description, imageUrl]).toEqual(expected);
});

test('reads a malicious page quickly', () => {
  // None of these parts is ever closed, so a pattern that searched for the end from each start
  // would take quadratic time. The time limit of the test is the real check.
  for (const part of ['<meta ', '<title', '<meta "'])
    expect(describeHtml(part.repeat(80_000), new URL('https://example.org')).title).toBe('');
}, 2000);

test('accepts links without a scheme, but no other schemes and no private addresses', async () => {
  const { controls, url } = await start();
  const loadPreview = (link: string) =>
    controls.runAs<{ linkMetaData: { data: { title: string; url: string } } }>(
      'ann',
      'query($link: String!) { linkMetaData(link: $link) { data { title url } } }',
      { link },
    );
  // The expected address has no trailing slash, which `URL.href` would add, so this preview comes
  // from a fictional page and not from the network.
  expect((await loadPreview(' slowsoup.example ')).linkMetaData.data).toEqual({
    title: 'Slow soup',
    url: 'https://slowsoup.example',
  });
  expect(await outcomeOf(loadPreview('javascript:alert(1)'))).toBe('InvalidArgument');
  expect(await outcomeOf(loadPreview('file:///etc/passwd'))).toBe('InvalidArgument');
  // The app's own root is neither a circle nor a post, so there is nothing to describe.
  expect(await outcomeOf(loadPreview(url))).toBe('NotFound');
  // The app's own pages are described from the data without a request, so the address filter
  // doesn't get in the way.
  expect((await loadPreview(`${url}/c/street%20food`)).linkMetaData.data.title).toBe('street food');
});
