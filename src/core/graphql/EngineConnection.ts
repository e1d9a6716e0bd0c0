import type { AnswerFailure, EngineRequest, FromEngine } from './protocol';
import { spawnEngine } from './spawn';

export type EngineAnswer = { data: unknown } | AnswerFailure;

interface Waiting {
  settle: (answer: EngineAnswer) => void;
  onProgress?: (percent: number) => void;
}

/** Hands requests to the engine and ties each answer to its caller. */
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
    // A session outlives its requests, and would hold on to their files.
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
