import type { Context } from './Context.ts';

/** The response of most mutations. */
export const done = { success: true };

type Resolvers<Resolver> = Record<string, Resolver>;

/**
 * The resolvers in one file of a feature. A field needs none if its record has a property of the same name.
 * Resolvers declare the types of their arguments themselves, matching the schema.
 */
export interface Answers {
  queries?: Resolvers<(args: never, context: Context) => unknown>;
  mutations?: Resolvers<(args: never, context: Context) => unknown>;
  types?: Record<string, Resolvers<(source: never, args: never, context: Context) => unknown>>;
  /** Names of the queries and mutations above that also work for signed-out users. */
  openToAnyone?: string[];
}
