/** Stores who follows or blocks whom, oldest first, with fast lookups in both directions. */
export class Relation {
  #to = new Map<string, Set<string>>();
  #from = new Map<string, Set<string>>();

  has = (from: string, to: string) => this.#to.get(from)?.has(to) ?? false;
  /** Everybody whom this person follows or blocks. */
  targetsOf = (from: string): readonly string[] => [...(this.#to.get(from) ?? [])];
  /** Everybody who follows or blocks this person. */
  sourcesOf = (to: string): readonly string[] => [...(this.#from.get(to) ?? [])];
  countSourcesOf = (to: string) => this.#from.get(to)?.size ?? 0;

  set(from: string, to: string, isRelated: boolean) {
    for (const [map, key, value] of [
      [this.#to, from, to],
      [this.#from, to, from],
    ] as const) {
      const others = map.get(key) ?? new Set();
      if (isRelated) map.set(key, others.add(value));
      else others.delete(value);
    }
  }
}
