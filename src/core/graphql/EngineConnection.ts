import type { ResponseFailure, EngineRequest, MessageFromEngine } from './protocol';
import { spawnEngine } from './spawnEngine';

export type EngineResponse = { data: unknown } | ResponseFailure;

interface PendingRequest {
  resolve: (response: EngineResponse) => void;
  onProgress?: (percent: number) => void;
}

/**
 * Passes GraphQL requests to the engine, which sends them (in browsers from a web worker), and returns each response to
 * its caller. See `createEngine`.
 */
export class EngineConnection {
  static readonly outlivesSession = true;
  #lastId = 0;
  #pendingRequests = new Map<string, PendingRequest>();
  readonly #postToEngine = spawnEngine((message) => this.#receive(message));

  send(
    request: EngineRequest,
    { onProgress, signal }: { onProgress?: (percent: number) => void; signal?: AbortSignal },
  ) {
    const id = String(++this.#lastId);
    const cancel = () => this.#postToEngine({ type: 'cancel', id });
    const response = new Promise<EngineResponse>((resolve) => {
      this.#pendingRequests.set(id, { resolve, onProgress });
      this.#postToEngine({ type: 'request', id, ...request });
      signal?.addEventListener('abort', cancel);
    });
    // The session's signal outlives the request. Its listener would keep the request's files in memory.
    void response.then(() => signal?.removeEventListener('abort', cancel));
    return response;
  }

  #receive(message: MessageFromEngine) {
    const pending = this.#pendingRequests.get(message.id);
    if (message.type === 'progress') return pending?.onProgress?.(message.percent);
    this.#pendingRequests.delete(message.id);
    pending?.resolve(message.type === 'data' ? { data: message.data } : message);
  }
}
