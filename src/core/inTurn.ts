import { locate } from '../dependency_injection/locator';
import { SerialTaskQueue } from './SerialTaskQueue';

class Turns extends Map<string, SerialTaskQueue> {}

/** For what would undo each other: one task of a name runs after the other. Those of somebody who has signed out hold up nobody. */
export function inTurn<Value>(name: string, task: () => Promise<Value>): Promise<Value> {
  const turns = locate(Turns);
  const queue = turns.get(name) ?? new SerialTaskQueue();
  turns.set(name, queue);
  return queue.runSerially(task);
}
