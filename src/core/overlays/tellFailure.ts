import type { DisplayableFailure } from '../displayableFailure';
import { displayableFailureOf } from '../graphql/displayableFailureOf';
import type { Result } from '../result';
import { showFailureSheet } from './overlays';
import { showFailureToast } from './showFailureToast';

type FailureOf<Answer> = Answer extends { readonly failure: infer Failure } ? Failure : never;

/** How presenters tell that a request failed: they wait for it here, and go on with the same answer. */
const tellBy =
  (show: (failure: DisplayableFailure) => Promise<void>) =>
  async <Answer extends Result<unknown, unknown>>(
    request: Promise<Answer>,
    /** What to say, where more is known of the failure than its code tells. */
    describe: (failure: FailureOf<Answer>) => DisplayableFailure = displayableFailureOf,
  ): Promise<Answer> => {
    const answer = await request;
    if ('failure' in answer) void show(describe(answer.failure as FailureOf<Answer>));
    return answer;
  };

/** For what a tap had shown ahead and is taken back again. */
export const tellByToast = tellBy(showFailureToast);

/** For what a person waits for. */
export const tellBySheet = tellBy(showFailureSheet);
