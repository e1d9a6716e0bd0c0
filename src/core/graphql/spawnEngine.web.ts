import { createEngine } from './engine';
import type { MessageFromEngine, MessageToEngine } from './protocol';

type Send = (message: MessageToEngine) => void;

/** Runs the engine in a worker, so that parsing a large response does not block the page. */
export function spawnEngine(onMessage: (message: MessageFromEngine) => void): Send {
  if (typeof Worker === 'undefined') return createEngine(onMessage);
  const worker = new Worker(new URL('./worker', window.location.href));
  let send: Send = (message) => worker.postMessage(message);
  /** Messages to repeat in the page if the worker's script fails to load. */
  let unconfirmedMessages: MessageToEngine[] | undefined = [];

  worker.onmessage = (event: MessageEvent<MessageFromEngine>) => {
    unconfirmedMessages = undefined;
    onMessage(event.data);
  };
  worker.onerror = () => {
    if (!unconfirmedMessages) return;
    send = createEngine(onMessage);
    unconfirmedMessages.forEach(send);
    unconfirmedMessages = undefined;
  };
  return (message) => {
    unconfirmedMessages?.push(message);
    send(message);
  };
}
