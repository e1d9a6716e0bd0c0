/** Stores who follows or blocks whom, oldest first, with fast lookups in both directions. */
export class Relation {
  #outgoing = new Map<string, Set<string>>();
  #incoming = new Map<string, Set<string>>();

  has = (from: string, to: string) => this.#outgoing.get(from)?.has(to) ?? false;
  /** Everybody whom this person follows or blocks. */
  getOutgoing = (from: string): readonly string[] => [...(this.#outgoing.get(from) ?? [])];
  /** Everybody who follows or blocks this person. */
  getIncoming = (to: string): readonly string[] => [...(this.#incoming.get(to) ?? [])];
  countIncoming = (to: string) => this.#incoming.get(to)?.size ?? 0;

  set(from: string, to: string, isRelated: boolean) {
    for (const [map, key, value] of [
      [this.#outgoing, from, to],
      [this.#incoming, to, from],
    ] as const) {
      const others = map.get(key) ?? new Set();
      if (isRelated) map.set(key, others.add(value));
      else others.delete(value);
    }
  }
}
