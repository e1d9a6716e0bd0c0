import type { DisplayableFailure } from '../displayableFailure';
import { displayableFailureOf } from '../graphql/displayableFailureOf';
import type { Result } from '../result';
import { showFailureSheet } from './overlays';
import { showFailureToast } from './showFailureToast';

type FailureOf<Answer> = Answer extends { readonly failure: infer Failure } ? Failure : never;

/** For presenters: awaits a request, shows an error if it failed, and returns its result. */
const withFailure =
  (show: (failure: DisplayableFailure) => Promise<void>) =>
  async <Answer extends Result<unknown, unknown>>(
    request: Promise<Answer>,
    /** Returns a more specific message than the one for the failure's code. */
    describe: (failure: FailureOf<Answer>) => DisplayableFailure = displayableFailureOf,
  ): Promise<Answer> => {
    const answer = await request;
    if ('failure' in answer) void show(describe(answer.failure as FailureOf<Answer>));
    return answer;
  };

/** For optimistic updates that are rolled back. */
export const withFailureToast = withFailure(showFailureToast);

/** For requests that the user waits for. */
export const withFailureSheet = withFailure(showFailureSheet);
