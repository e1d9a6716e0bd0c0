import { locate } from '../dependency_injection/locator';
import { SerialTaskQueue } from './SerialTaskQueue';

class NamedQueues extends Map<string, SerialTaskQueue> {}

/** Runs tasks with the same name one at a time, so that none overwrites another. Queues end with the session. */
export function runSeriallyByName<Value>(name: string, task: () => Promise<Value>): Promise<Value> {
  const queues = locate(NamedQueues);
  const queue = queues.get(name) ?? new SerialTaskQueue();
  queues.set(name, queue);
  return queue.runSerially(task);
}
