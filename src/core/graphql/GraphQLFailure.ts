import { OperationFailure } from '../failure';
import type { ResponseFailure } from './protocol';

type GraphQLFailureType = 'unauthenticated' | 'variablePreparationError' | 'fileSizeTooBig';

/** The failure of every GraphQL call. Its cause contains the back end's messages, but nothing of the request. */
export class GraphQLFailure extends OperationFailure<'GraphQLFailure', GraphQLFailureType> {
  constructor(type?: GraphQLFailureType, cause?: unknown) {
    super('GraphQLFailure', type, cause);
  }
}

class ResponseError extends Error {
  readonly response: ResponseFailure;

  constructor(response: ResponseFailure) {
    super(`${response.kind} ${response.status}: ${response.messages.join('; ')}`);
    this.response = response;
  }
}

/** False for `incomplete`: that mutation was executed, and sending it again with a new token would repeat it. */
export const isUnauthenticated = ({ kind, status, messages }: ResponseFailure) =>
  kind !== 'incomplete' &&
  (status === 403 || messages.some((message) => message.includes('Unauthenticated')));

export const toGraphQLFailure = (response: ResponseFailure) =>
  new GraphQLFailure(
    isUnauthenticated(response) ? 'unauthenticated' : undefined,
    new ResponseError(response),
  );

/** The error code of the back end, such as "PermissionDenied", also of a wrapped failure. Empty if there is none. */
export function extractGraphQLErrorCode(failure: unknown): string {
  if (failure instanceof OperationFailure) return extractGraphQLErrorCode(failure.cause);
  if (!(failure instanceof ResponseError)) return '';
  const codeMessage = failure.response.messages.find((message) => message.includes('code = '));
  return /code = (.*?)\s/.exec(codeMessage ?? '')?.[1] ?? '';
}

/** Error codes of a gateway that received no response from the back end. */
const gatewayTimeoutCodes = ['DeadlineExceeded', 'Unavailable'];

/**
 * Returns true if a failed change may have been made, because no readable response arrived. A refused change was not
 * made. See `checkAfterLostResponse`.
 */
export function isOutcomeUnknown(failure: unknown): boolean {
  if (!(failure instanceof OperationFailure)) return false;
  if (!(failure instanceof GraphQLFailure)) return isOutcomeUnknown(failure.cause);
  const { type, cause } = failure;
  if (gatewayTimeoutCodes.includes(extractGraphQLErrorCode(failure))) return true;
  return type === 'unknown' && !(cause instanceof ResponseError && cause.response.kind === 'graphql');
}

/** Like `failureOf`, but with a separate type for missing permissions. */
export const failureOrDenialOf =
  <Name extends string>(name: Name) =>
  (cause: GraphQLFailure) => {
    const isDenied = extractGraphQLErrorCode(cause) === 'PermissionDenied';
    return new OperationFailure<Name, 'permissionDenied'>(
      name,
      isDenied ? 'permissionDenied' : 'unknown',
      cause,
    );
  };
