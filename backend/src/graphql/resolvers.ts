import type { Context } from './Context.ts';

/** The response of most mutations. */
export const done = { success: true };

type ResolverMap<Resolver> = Record<string, Resolver>;

/**
 * The resolvers in one file of a feature. A field needs none if its record has a property of the same name.
 * Resolvers declare the types of their arguments themselves, matching the schema.
 */
export interface Resolvers {
  queries?: ResolverMap<(args: never, context: Context) => unknown>;
  mutations?: ResolverMap<(args: never, context: Context) => unknown>;
  types?: Record<string, ResolverMap<(source: never, args: never, context: Context) => unknown>>;
  /** Names of the queries and mutations above that also work for signed-out users. */
  openToAnyone?: string[];
}
