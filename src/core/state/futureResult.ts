/** The state of one request, as a view model keeps it. */
export type FutureResult<Value = void> =
  | { readonly status: 'notStarted' | 'pending' }
  | { readonly status: 'fulfilled'; readonly value: Value }
  | { readonly status: 'rejected'; readonly error: unknown };

export const notStarted = { status: 'notStarted' } as const;

/** Tells `onStatus` that the request runs and how it ended; answers what the request answers. */
export async function trackFutureStatus<Value>(
  onStatus: (status: FutureResult<Value>) => void,
  request: Promise<Value>,
): Promise<Value> {
  onStatus({ status: 'pending' });
  try {
    const value = await request;
    onStatus({ status: 'fulfilled', value });
    return value;
  } catch (error) {
    onStatus({ status: 'rejected', error });
    throw error;
  }
}
