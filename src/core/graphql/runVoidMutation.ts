import { failureOf, type OperationFailure } from '../failure';
import { asObject, readBool } from '../json';
import { failed, success, type Result } from '../result';
import type { Variables } from './prepareVariables';
import { runGraphQLRequest, type Mutation } from './runGraphQL';

/**
 * Runs a mutation that returns only `{ success }`; `false` means that nothing was changed. The response can get lost:
 * updates of an `OptimisticStore` handle that themselves. Other callers need `checkAfterLostResponse`, unless the change
 * can't be looked up.
 */
export async function runVoidMutation<Name extends string>(
  failureName: Name,
  document: Mutation,
  variables?: Variables,
  options?: { requestId?: string; expectedRefusal?: string },
): Promise<Result<OperationFailure<Name, never>, void>> {
  const failure = failureOf(failureName);
  const result = await runGraphQLRequest(document, isSuccess, variables, options);
  if ('failure' in result) return failed(failure(result.failure));
  return result.value ? success(undefined) : failed(failure());
}

const isSuccess = (data: object) => readBool(asObject(Object.values(data)[0]), 'success');
