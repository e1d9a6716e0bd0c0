// Simulates React Native's native modules for requests and websockets.
import { readFileSync } from 'node:fs';
import { WebSocket } from 'ws';
import type { Functions, Untyped } from './types.ts';

/** Like `fetch`, but replaces the fixed back-end address in the bundle with the real one. */
export interface RequestFunction {
  (url: string, init?: RequestInit): Promise<Response>;
  /**
   * `connect` opens its sockets without calling the function itself, so it needs this to apply the
   * same address replacement.
   */
  resolveUrl: (url: string) => string;
}
interface Options {
  isIos: boolean;
  request: RequestFunction;
  emit: (name: string, ...args: unknown[]) => void;
}

export function createRequests({ isIos, request, emit }: Options) {
  // Holds the requests in flight by ID. `send` adds an entry before its first `await` and removes
  // it at the end, so aborting a finished or unknown ID does nothing.
  const requests = new Map<number, AbortController>();
  let lastRequestId = 0;
  async function send(
    id: number,
    method: string,
    url: string,
    headers: Record<string, string>,
    data: Untyped,
    responseType: string,
    timeout: number,
  ) {
    const abortController = new AbortController();
    requests.set(id, abortController);
    // A timeout of 0 means no limit. The reason "timeout" is what the `catch` block compares to
    // set the last value of the completion event; an abort by the app has another reason.
    const timer = timeout > 0 ? setTimeout(() => abortController.abort('timeout'), timeout) : undefined;
    try {
      // This belongs inside the `try`: both callers discard the promise, so an unreadable file
      // must end as a failed request and not as an unhandled rejection.
      const body = createBody(data);
      // `fetch` writes the content type of a form itself, with the boundary between the parts. A
      // header from the app would lack that boundary. Deleting is harmless to the callers because
      // they pass a fresh object.
      if (data.formData)
        for (const name of Object.keys(headers)) if (/^content-type$/i.test(name)) delete headers[name];
      const response = await request(url, { method, headers, body, signal: abortController.signal });
      // The whole body is read before the first event. If reading fails, the app therefore gets
      // just the completion event with the error, and no response before it.
      const bytes = Buffer.from(await response.arrayBuffer());
      emit('didReceiveNetworkResponse', [id, response.status, Object.fromEntries(response.headers), url]);
      emit('didReceiveNetworkData', [id, bytes.toString(responseType === 'text' ? 'utf8' : 'base64')]);
      emit('didCompleteNetworkResponse', [id, null, false]);
    } catch (error) {
      // `fetch` wraps network errors in a general error and puts the real one in `cause`. After a
      // timeout, the thrown value is the string "timeout", which has no `cause` and is reported as
      // it is.
      emit('didCompleteNetworkResponse', [
        id,
        String((error as Error).cause ?? error),
        abortController.signal.reason === 'timeout',
      ]);
    } finally {
      clearTimeout(timer);
      requests.delete(id);
    }
  }
  const readLocalFile = (uri: string) => readFileSync(uri.replace('file://', ''));
  // The first of form, file, base64 and string that is present wins. If none is, the result is
  // undefined and the request has no body.
  function createBody({ formData, string, base64, uri }: Untyped) {
    if (formData) return createForm(formData);
    if (uri) return readLocalFile(uri);
    return base64 ? Buffer.from(base64, 'base64') : string;
  }
  /** Parts with a `uri` are files on the phone. */
  function createForm(parts: Untyped[]) {
    const form = new FormData();
    for (const { fieldName, string, uri, name, type } of parts) {
      if (uri === undefined) form.append(fieldName, string);
      else form.append(fieldName, new Blob([readLocalFile(uri)], { type }), name);
    }
    return form;
  }
  const sockets = new Map<number, WebSocket>();

  const listeners = { addListener() {}, removeListeners() {} };
  const modules: Record<string, Functions> = {
    Networking: {
      ...listeners,
      // iOS passes one object and a callback that receives the new ID; it is called before `send`,
      // so the app knows the ID before the first event. Android passes its own ID among positional
      // arguments, and the headers as a list of pairs.
      sendRequest(...args) {
        if (isIos) {
          const [{ method, url, headers, data, responseType, timeout }, sendId] = args;
          const id = ++lastRequestId;
          sendId(id);
          void send(id, method, url, { ...headers }, data, responseType, timeout);
        } else {
          const [method, url, id, headers, data, responseType, , timeout] = args;
          void send(id, method, url, Object.fromEntries(headers), data, responseType, timeout);
        }
      },
      abortRequest: (id) => requests.get(id)?.abort(),
      clearCookies: (callback) => callback(true),
    },
    WebSocketModule: {
      ...listeners,
      connect(url, protocols, { headers } = {}, id) {
        const socket = new WebSocket(request.resolveUrl(url), protocols ?? [], { headers });
        sockets.set(id, socket);
        socket.on('open', () => emit('websocketOpen', { id, protocol: socket.protocol }));
        // `ws` delivers text messages as buffers, too, so `isBinary` decides between base64 and
        // UTF-8.
        socket.on('message', (data, isBinary) =>
          emit('websocketMessage', {
            id,
            type: isBinary ? 'binary' : 'text',
            data: Buffer.from(data as Buffer).toString(isBinary ? 'base64' : 'utf8'),
          }),
        );
        socket.on('close', (code, reason) =>
          emit('websocketClosed', { id, code, reason: String(reason), clean: true }),
        );
        socket.on('error', (error) => emit('websocketFailed', { id, message: String(error) }));
      },
      send: (text, id) => sockets.get(id)?.send(text),
      sendBinary: (base64, id) => sockets.get(id)?.send(Buffer.from(base64, 'base64')),
      ping: (id) => sockets.get(id)?.ping(),
      close(code, reason, id) {
        // A missing code or 0 becomes 1000, the code of a normal closure. The socket leaves the
        // map at once, but its close event still arrives because the handler holds the ID.
        sockets.get(id)?.close(code || 1000, reason);
        sockets.delete(id);
      },
    },
  };
  return {
    modules,
    openSockets: () => [...sockets.keys()],
    // `terminate` ends a connection without the closing handshake. Each aborted request still
    // sends its completion event, a little later.
    stop() {
      for (const socket of sockets.values()) socket.terminate();
      for (const request of requests.values()) request.abort();
    },
  };
}
