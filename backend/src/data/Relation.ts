/** Stores who follows or blocks whom, oldest first, with fast lookups in both directions. */
export class Relation {
  #targets = new Map<string, Set<string>>();
  #sources = new Map<string, Set<string>>();

  has = (from: string, to: string) => this.#targets.get(from)?.has(to) ?? false;
  /** Everybody whom this person follows or blocks. */
  targetsOf = (from: string): readonly string[] => [...(this.#targets.get(from) ?? [])];
  /** Everybody who follows or blocks this person. */
  sourcesOf = (to: string): readonly string[] => [...(this.#sources.get(to) ?? [])];
  countSourcesOf = (to: string) => this.#sources.get(to)?.size ?? 0;

  set(from: string, to: string, isRelated: boolean) {
    for (const [map, key, value] of [
      [this.#targets, from, to],
      [this.#sources, to, from],
    ] as const) {
      const others = map.get(key) ?? new Set();
      if (isRelated) map.set(key, others.add(value));
      else others.delete(value);
    }
  }
}
