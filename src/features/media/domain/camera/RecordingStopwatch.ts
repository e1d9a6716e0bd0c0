/** Measures the length of a recording without its pauses, in milliseconds. */
export class RecordingStopwatch {
  #startedAt: number | undefined;
  #pausedAt: number | undefined;
  #pausedTotal = 0;

  get elapsed(): number {
    if (this.#startedAt === undefined) return 0;
    return (this.#pausedAt ?? performance.now()) - this.#startedAt - this.#pausedTotal;
  }

  start() {
    this.#startedAt = performance.now();
  }

  pause() {
    this.#pausedAt = performance.now();
  }

  resume() {
    if (this.#pausedAt === undefined) return;
    this.#pausedTotal += performance.now() - this.#pausedAt;
    this.#pausedAt = undefined;
  }
}
