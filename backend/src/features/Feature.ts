import type { Answers } from '../graphql/answers.ts';

/** What a feature tells the back end at its start. */
export interface Feature {
  answers: Answers[];
}
