import type { Answers } from '../graphql/answers.ts';
import type { Scenario } from '../sample/Scenario.ts';

/** What a feature tells the back end at its start. */
export interface Feature {
  /** By name and not as a list, since that keeps a line for each: many grow side by side. */
  answers: Record<string, Answers>;
  /** Adds what people should find of it in the sample town. */
  addToTown?: Scenario;
}
