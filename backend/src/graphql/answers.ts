import type { Context } from './Context.ts';

/** What most mutations answer. */
export const done = { success: true };

type Resolvers<Resolver> = Record<string, Resolver>;

/**
 * What one file of a feature answers. Fields of a type that stand in its record under the same name need no resolver.
 * Arguments are typed by each resolver itself, as the schema has them.
 */
export interface Answers {
  queries?: Resolvers<(args: never, context: Context) => unknown>;
  mutations?: Resolvers<(args: never, context: Context) => unknown>;
  types?: Record<string, Resolvers<(source: never, args: never, context: Context) => unknown>>;
  /** The queries and mutations among them that need no signed-in person. */
  openToAnyone?: string[];
}
