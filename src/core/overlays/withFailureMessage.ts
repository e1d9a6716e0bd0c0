import type { DisplayableFailure } from '../displayableFailure';
import { displayableFailureOf } from '../graphql/displayableFailureOf';
import type { Result } from '../result';
import { showFailureSheet } from './overlays';
import { showFailureToast } from './showFailureToast';

type FailureOf<RequestResult> = RequestResult extends { readonly failure: infer Failure } ? Failure : never;

/** For presenters: awaits a request, shows an error if it failed, and returns its result. */
const createFailureHandler =
  (show: (failure: DisplayableFailure) => Promise<void>) =>
  async <RequestResult extends Result<unknown, unknown>>(
    request: Promise<RequestResult>,
    /** Returns a more specific message than the one for the failure's code. */
    describe: (failure: FailureOf<RequestResult>) => DisplayableFailure = displayableFailureOf,
  ): Promise<RequestResult> => {
    const result = await request;
    if ('failure' in result) void show(describe(result.failure as FailureOf<RequestResult>));
    return result;
  };

/** For optimistic updates that are rolled back. */
export const withFailureToast = createFailureHandler(showFailureToast);

/** For requests that the user waits for. */
export const withFailureSheet = createFailureHandler(showFailureSheet);
