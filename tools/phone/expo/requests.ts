import type { Untyped } from '../types.ts';
import { defineModules } from './defineModules.ts';

export const requests = defineModules({
  host: ({ app, request }) => ({
    /** Returns the response and a function that cancels the request. */
    start(url: string, init: Untyped, body: Untyped) {
      const abortController = new AbortController();
      const send = async () => {
        const response = await request(url, {
          method: init.method,
          headers: [...init.headers].map(([name, value]) => [name, value] as [string, string]),
          body: body ? Buffer.from(body) : undefined,
          signal: abortController.signal,
        });
        return app.copy({
          status: response.status,
          statusText: response.statusText,
          url,
          headers: [...response.headers],
          body: Buffer.from(await response.arrayBuffer()).toString('base64'),
        });
      };
      const response = send().catch((error) => {
        throw error?.cause ?? error;
      });
      return { response, cancel: () => abortController.abort() };
    },
    decode: (base64 = '') => Buffer.from(base64, 'base64'),
    decodeText: (base64 = '') => Buffer.from(base64, 'base64').toString('utf8'),
  }),

  modules: ({ SharedObject, toAppPromise }, host) => {
    const toBytes = (base64?: string) => new Uint8Array(Array.from(host.decode(base64)));
    class NativeResponse extends SharedObject {
      data: Untyped = {};
      get _rawHeaders() {
        return this.data.headers ?? [];
      }
      get status() {
        return this.data.status ?? -1;
      }
      get statusText() {
        return this.data.statusText ?? '';
      }
      get url() {
        return this.data.url ?? '';
      }
      get redirected() {
        return false;
      }
      get bodyUsed() {
        return false;
      }
      async startStreaming() {
        return toBytes(this.data.body);
      }
      cancelStreaming() {}
      async arrayBuffer() {
        return toBytes(this.data.body).buffer;
      }
      async text() {
        return host.decodeText(this.data.body);
      }
    }
    class NativeRequest extends SharedObject {
      response: NativeResponse;
      constructor(response: NativeResponse) {
        super();
        this.response = response;
      }
      async start(url: string, init: Untyped, body: Untyped) {
        const { response, cancel } = host.start(url, init, body);
        this.cancel = cancel;
        this.response.data = await toAppPromise(response);
      }
      cancel() {}
    }
    return { ExpoFetchModule: { NativeRequest, NativeResponse } };
  },
});
