/** Runs tasks strictly one after the other, in the order of the calls, also when one of them fails. */
export class SerialTaskQueue {
  #last: Promise<unknown> = Promise.resolve();

  runSerially<Value>(task: () => Promise<Value>): Promise<Value> {
    const turn = this.#last.then(task);
    this.#last = turn.catch(() => undefined);
    return turn;
  }
}
