/** Runs tasks one at a time, in call order. A failed task doesn't stop the queue. */
export class SerialTaskQueue {
  #lastTask: Promise<unknown> = Promise.resolve();

  runSerially<Value>(task: () => Promise<Value>): Promise<Value> {
    const result = this.#lastTask.then(task);
    this.#lastTask = result.catch(() => undefined);
    return result;
  }
}
