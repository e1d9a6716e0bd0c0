import { createEngine } from './engine';
import type { MessageFromEngine, MessageToEngine } from './protocol';

/** Phones run the engine in process. */
export function spawnEngine(
  onMessage: (message: MessageFromEngine) => void,
): (message: MessageToEngine) => void {
  return createEngine(onMessage);
}
