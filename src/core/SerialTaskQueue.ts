/** Runs tasks one at a time, in call order. A failed task doesn't stop the queue. */
export class SerialTaskQueue {
  #last: Promise<unknown> = Promise.resolve();

  runSerially<Value>(task: () => Promise<Value>): Promise<Value> {
    const turn = this.#last.then(task);
    this.#last = turn.catch(() => undefined);
    return turn;
  }
}
