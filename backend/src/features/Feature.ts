import type { Answers } from '../graphql/answers.ts';
import type { Scenario } from '../sample/Scenario.ts';

/** What a feature contributes to the back end. */
export interface Feature {
  /** An object, because the formatter would put an array on one line, which causes merge conflicts. */
  answers: Record<string, Answers>;
  /** Adds the feature's sample data to the town. */
  addToTown?: Scenario;
}
