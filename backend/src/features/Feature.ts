import type { Resolvers } from '../graphql/resolvers.ts';
import type { Scenario } from '../sample/Scenario.ts';

/** What a feature contributes to the back end. */
export interface Feature {
  /** Not an array: the formatter would put it on one line, which causes merge conflicts. */
  resolvers: Record<string, Resolvers>;
  /** Adds the feature's sample data to the town. */
  addToTown?: Scenario;
}
