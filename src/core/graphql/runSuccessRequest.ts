import { failureOf, type OperationFailure } from '../failure';
import { asObject, readBool } from '../json';
import { failed, success, type Result } from '../result';
import type { Variables } from './prepareVariables';
import { runGraphQLRequest, type Mutation } from './runGraphQL';

/**
 * Makes one of the many changes whose answer is only `{ success }`. A false one means that nothing was done: it failed. The
 * answer can get lost, which wishes look after, and `lookWhenLost` for all other changes.
 */
export async function runSuccessRequest<Name extends string>(
  failureName: Name,
  document: Mutation,
  variables?: Variables,
  options?: { requestId?: string; expectedRefusal?: string },
): Promise<Result<OperationFailure<Name, never>, void>> {
  const failure = failureOf(failureName);
  const answer = await runGraphQLRequest(document, isSuccess, variables, options);
  if ('failure' in answer) return failed(failure(answer.failure));
  return answer.value ? success(undefined) : failed(failure());
}

const isSuccess = (data: object) => readBool(asObject(Object.values(data)[0]), 'success');
