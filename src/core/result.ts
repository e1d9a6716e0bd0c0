/** What every repository and use case returns, instead of throwing errors across layers. */
export type Result<Failure, Value> = { readonly failure: Failure } | { readonly value: Value };

export const success = <Value>(value: Value) => ({ value });
export const failed = <Failure>(failure: Failure) => ({ failure });

export function successOrNull<Value>(result: Result<unknown, Value>): Value | null {
  return 'value' in result ? result.value : null;
}

type Awaitable<T> = T | Promise<T>;

export async function mapSuccess<Failure, Value, Next>(
  result: Awaitable<Result<Failure, Value>>,
  convert: (value: Value) => Next,
): Promise<Result<Failure, Next>> {
  const awaitedResult = await result;
  return 'value' in awaitedResult ? success(convert(awaitedResult.value)) : awaitedResult;
}

export async function mapFailure<Failure, Value, Next>(
  result: Awaitable<Result<Failure, Value>>,
  convert: (failure: Failure) => Next,
): Promise<Result<Next, Value>> {
  const awaitedResult = await result;
  return 'failure' in awaitedResult ? failed(convert(awaitedResult.failure)) : awaitedResult;
}
