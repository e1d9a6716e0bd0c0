import type { Answers } from '../graphql/answers.ts';
import type { Scenario } from '../sample/Scenario.ts';

/** What a feature tells the back end at its start. */
export interface Feature {
  answers: Answers[];
  /** Adds what people should find of it in the sample town. */
  addToTown?: Scenario;
}
