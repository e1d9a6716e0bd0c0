import { request as requestPlain, type IncomingMessage } from 'node:http';
import { request as requestSecure } from 'node:https';
import { isIP } from 'node:net';
import { isPublicAddress, createFilteredLookup } from './publicAddress.ts';

interface Page {
  /** The address after all redirects. */
  url: URL;
  html: string;
}

const limits = { milliseconds: 5000, bytes: 512 * 1024, redirects: 5 };

/**
 * Fetches the beginning of a web page, with its meta tags. Throws if the address isn't public, the response isn't HTML,
 * or it takes too long.
 */
export async function fetchPage(startUrl: URL, isAllowed = isPublicAddress): Promise<Page> {
  const signal = AbortSignal.timeout(limits.milliseconds);
  let url = startUrl;
  for (let redirects = 0; redirects <= limits.redirects; redirects += 1) {
    const response = await sendRequest(url, signal, isAllowed);
    const { statusCode = 0, headers } = response;
    if (statusCode >= 300 && statusCode < 400 && headers.location) {
      response.destroy();
      url = new URL(headers.location, url);
      continue;
    }
    const type = headers['content-type'] ?? '';
    if (statusCode !== 200 || !/^(?:text\/html|application\/xhtml)/i.test(type)) {
      response.destroy();
      throw new Error(`expected an HTML page, got status ${statusCode}, ${type}`);
    }
    return { url, html: decode(await readBeginning(response), type) };
  }
  throw new Error('too many redirects');
}

function sendRequest(
  url: URL,
  signal: AbortSignal,
  isAllowed: (address: string) => boolean,
): Promise<IncomingMessage> {
  const host = url.hostname.replace(/^\[|\]$/g, '');
  // An IP address needs no DNS lookup, so `createFilteredLookup` wouldn't check it.
  if (isIP(host) && !isAllowed(host)) throw new Error(`${host} is not a public address`);
  const request = { 'http:': requestPlain, 'https:': requestSecure }[url.protocol];
  if (!request) throw new Error(`unsupported protocol ${url.protocol}`);
  return new Promise((resolve, reject) => {
    const headers = {
      accept: 'text/html',
      'accept-encoding': 'identity',
      'user-agent': 'ombrel-link-preview',
    };
    request(url, { headers, signal, agent: false, lookup: createFilteredLookup(isAllowed) }, resolve)
      .on('error', reject)
      .end();
  });
}

async function readBeginning(response: IncomingMessage): Promise<Buffer> {
  const chunks: Buffer[] = [];
  let size = 0;
  for await (const chunk of response as AsyncIterable<Buffer>) {
    chunks.push(chunk);
    size += chunk.length;
    if (size >= limits.bytes) break;
  }
  return Buffer.concat(chunks).subarray(0, limits.bytes);
}

/** Most pages declare their character encoding in the response's headers, others in the HTML. */
function decode(bytes: Buffer, type: string): string {
  const charsetPattern = /charset\s*=\s*["']?([\w-]+)/i;
  const [, charset = 'utf-8'] =
    charsetPattern.exec(type) ?? charsetPattern.exec(bytes.subarray(0, 2048).toString('latin1')) ?? [];
  try {
    return new TextDecoder(charset).decode(bytes);
  } catch {
    return bytes.toString();
  }
}
