import type { Loose } from '../types.ts';
import { nativePart } from './part.ts';

export const requests = nativePart({
  host: ({ app, request }) => ({
    /** Returns the response and a function that cancels the request. */
    start(url: string, init: Loose, body: Loose) {
      const abort = new AbortController();
      const ask = async () => {
        const reply = await request(url, {
          method: init.method,
          headers: [...init.headers].map(([name, value]) => [name, value] as [string, string]),
          body: body ? Buffer.from(body) : undefined,
          signal: abort.signal,
        });
        return app.copy({
          status: reply.status,
          statusText: reply.statusText,
          url,
          headers: [...reply.headers],
          body: Buffer.from(await reply.arrayBuffer()).toString('base64'),
        });
      };
      const reply = ask().catch((error) => {
        throw error?.cause ?? error;
      });
      return { reply, cancel: () => abort.abort() };
    },
    bytes: (base64 = '') => Buffer.from(base64, 'base64'),
    text: (base64 = '') => Buffer.from(base64, 'base64').toString('utf8'),
  }),

  modules: ({ SharedObject, answer }, host) => {
    const bytes = (base64?: string) => new Uint8Array(Array.from(host.bytes(base64)));
    class NativeResponse extends SharedObject {
      reply: Loose = {};
      get _rawHeaders() {
        return this.reply.headers ?? [];
      }
      get status() {
        return this.reply.status ?? -1;
      }
      get statusText() {
        return this.reply.statusText ?? '';
      }
      get url() {
        return this.reply.url ?? '';
      }
      get redirected() {
        return false;
      }
      get bodyUsed() {
        return false;
      }
      async startStreaming() {
        return bytes(this.reply.body);
      }
      cancelStreaming() {}
      async arrayBuffer() {
        return bytes(this.reply.body).buffer;
      }
      async text() {
        return host.text(this.reply.body);
      }
    }
    class NativeRequest extends SharedObject {
      response: NativeResponse;
      constructor(response: NativeResponse) {
        super();
        this.response = response;
      }
      async start(url: string, init: Loose, body: Loose) {
        const { reply, cancel } = host.start(url, init, body);
        this.cancel = cancel;
        this.response.reply = await answer(reply);
      }
      cancel() {}
    }
    return { ExpoFetchModule: { NativeRequest, NativeResponse } };
  },
});
