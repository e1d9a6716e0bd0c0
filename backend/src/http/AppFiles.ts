/*
 * Answers requests for the browser app's files below one root directory. `serve` looks up the
 * requested path and, for pages, fallback index files, then picks a type and an encoding and
 * replies with 304 or the bytes. The bytes come through a cache that lives as long as the
 * instance, with one entry for each encoding and path. Each request checks the file's modification
 * time on disk, but reads the file again only if that time differs from the cached one.
 */
import { readFile, stat } from 'node:fs/promises';
import type { IncomingMessage, ServerResponse } from 'node:http';
import { extname, join, resolve, sep } from 'node:path';
import { acceptedEncoding, compressors, type Encoding } from './compress.ts';
import { sendBytes } from './sendBytes.ts';

const types: Record<string, string> = {
  '.html': 'text/html; charset=utf-8',
  '.js': 'text/javascript; charset=utf-8',
  '.css': 'text/css; charset=utf-8',
  '.json': 'application/json',
  '.md': 'text/plain; charset=utf-8',
  '.map': 'application/json',
  '.svg': 'image/svg+xml',
  '.png': 'image/png',
  '.jpg': 'image/jpeg',
  '.webp': 'image/webp',
  '.ico': 'image/x-icon',
  '.ttf': 'font/ttf',
  '.woff2': 'font/woff2',
  '.wasm': 'application/wasm',
  '.mp4': 'video/mp4',
};
const compressibleTypes = /^(text|application)|svg|ttf/;

/** Serves the exported browser app. Files are cached in compressed form until they change on disk. */
export class AppFiles {
  #root: string;
  /**
   * Holds promises rather than finished buffers, so that simultaneous first requests share one
   * read and one compression.
   */
  #cache = new Map<string, { modifiedAt: number; bytes: Promise<Buffer> }>();

  constructor(root: string) {
    this.#root = resolve(root);
  }

  async serve(request: IncomingMessage, response: ServerResponse, path: string) {
    const requestedPath = join(this.#root, path);
    const isPage = !extname(path) || request.headers.accept?.includes('text/html');
    // For example, '/pods/12' tries that file, then '/pods/12/index.html', then the root's
    // index.html. A missing '/logo.png' gets a 404 unless the client accepts HTML.
    const pages = isPage ? [join(requestedPath, 'index.html'), join(this.#root, 'index.html')] : [];
    // `Promise.all` keeps the order of the paths, so the most specific file wins, whichever check
    // ends first.
    const foundFiles = await Promise.all([requestedPath, ...pages].map((each) => this.#find(each)));
    const file = foundFiles.find((each) => each !== undefined);
    if (!file) return void response.writeHead(404).end();

    const type = types[extname(file.path)] ?? 'application/octet-stream';
    // Unknown extensions are compressed too, since 'application/octet-stream' matches. 'image/png'
    // and 'font/woff2' don't.
    const encoding = compressibleTypes.test(type) ? acceptedEncoding(request) : undefined;
    const tag = `"${file.modifiedAt}"`;
    response.setHeader('content-type', type);
    response.setHeader('vary', 'accept-encoding');
    // Files with a hash in their name never change. Others, such as index.html, can change with each build.
    const isHashed = /[.-][0-9a-f]{8,32}\./.test(file.path);
    response.setHeader('cache-control', isHashed ? 'public, max-age=31536000, immutable' : 'no-cache');
    response.setHeader('etag', tag);
    if (request.headers['if-none-match'] === tag) return void response.writeHead(304).end();
    const bytes = await this.#read(file, encoding);
    if (!encoding) return void sendBytes(request, response, bytes);
    response.setHeader('content-encoding', encoding);
    response.end(bytes);
  }

  async #find(path: string) {
    // `join` has already resolved any '..', so this drops paths that lead out of the root. The
    // separator keeps a sibling such as 'web-old' from passing for 'web'.
    if (!path.startsWith(this.#root + sep)) return undefined;
    const stats = await stat(path).catch(() => undefined);
    return stats?.isFile() ? { path, modifiedAt: stats.mtimeMs } : undefined;
  }

  #read({ path, modifiedAt }: { path: string; modifiedAt: number }, encoding?: Encoding): Promise<Buffer> {
    const key = `${encoding} ${path}`;
    const cached = this.#cache.get(key);
    if (cached?.modifiedAt === modifiedAt) return cached.bytes;
    const bytes = encoding ? this.#compress({ path, modifiedAt }, encoding) : readAppFile(path);
    this.#cache.set(key, { modifiedAt, bytes });
    return bytes;
  }

  async #compress(file: { path: string; modifiedAt: number }, encoding: Encoding) {
    // Prefer the build's own .br file: slow, stronger compression would take too long here.
    const compressedFile = encoding === 'br' && (await this.#find(`${file.path}.br`));
    return compressedFile ? readFile(compressedFile.path) : compressors[encoding](await this.#read(file));
  }
}

/**
 * The leading line break keeps the first entry off the file's last line if that line doesn't end
 * with one.
 */
const localServices = `
ANALYTICS_URL=/2/httpapi
GIF_SERVICE_URL=/gifs
DISCORD_URL=/outside/discord
ROBLOX_URL=/outside/roblox
FEEDBACK_FORM_URL=/outside/feedback
`;

/** Reads a file. To the app's .env, adds the addresses of the external services that this back end replaces. */
async function readAppFile(path: string): Promise<Buffer> {
  const bytes = await readFile(path);
  return path.endsWith('.env') ? Buffer.concat([bytes, Buffer.from(localServices)]) : bytes;
}
