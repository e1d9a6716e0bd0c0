import type { AnswerFailure, EngineRequest, FromEngine } from './protocol';
import { spawnEngine } from './spawn';

export type EngineAnswer = { data: unknown } | AnswerFailure;

interface Waiting {
  settle: (answer: EngineAnswer) => void;
  onProgress?: (percent: number) => void;
}

/** Sends requests to the engine and returns each response to its caller. */
export class EngineConnection {
  static readonly outlivesSession = true;
  #next = 0;
  #waiting = new Map<string, Waiting>();
  readonly #send = spawnEngine((message) => this.#receive(message));

  ask(
    request: EngineRequest,
    { onProgress, signal }: { onProgress?: (percent: number) => void; signal?: AbortSignal },
  ) {
    const id = String(++this.#next);
    const cancel = () => this.#send({ type: 'cancel', id });
    const answered = new Promise<EngineAnswer>((settle) => {
      this.#waiting.set(id, { settle, onProgress });
      this.#send({ type: 'request', id, ...request });
      signal?.addEventListener('abort', cancel);
    });
    // The session's signal outlives the request. Its listener would keep the request's files in memory.
    void answered.then(() => signal?.removeEventListener('abort', cancel));
    return answered;
  }

  #receive(message: FromEngine) {
    const waiting = this.#waiting.get(message.id);
    if (message.type === 'progress') return waiting?.onProgress?.(message.percent);
    this.#waiting.delete(message.id);
    waiting?.settle(message.type === 'data' ? { data: message.data } : message);
  }
}
