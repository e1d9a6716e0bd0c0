/** Returns the same random numbers at each start. Each record has its own seed, so new records don't change others. */
export class SeededRandom {
  #state = 2166136261;

  constructor(seed: string) {
    for (const letter of seed) this.#state = Math.imul(this.#state ^ letter.codePointAt(0)!, 16777619);
  }

  /** From 0 up to, but not including, 1. */
  next(): number {
    this.#state = (this.#state + 0x6d2b79f5) | 0;
    let mixed = Math.imul(this.#state ^ (this.#state >>> 15), this.#state | 1);
    mixed ^= mixed + Math.imul(mixed ^ (mixed >>> 7), mixed | 61);
    return ((mixed ^ (mixed >>> 14)) >>> 0) / 2 ** 32;
  }

  below = (limit: number) => Math.floor(this.next() * limit);
  between = (low: number, high: number) => low + this.next() * (high - low);
  chance = (probability: number) => this.next() < probability;
  pick = <Item>(items: readonly Item[]) => items[this.below(items.length)]!;
}
