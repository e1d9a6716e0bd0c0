import { OperationFailure } from '../failure';
import type { AnswerFailure } from './protocol';

type GraphQLFailureType = 'unauthenticated' | 'variablePreparationError' | 'fileSizeTooBig';

/** The failure of every GraphQL call. Its cause contains the back end's messages, but nothing of the request. */
export class GraphQLFailure extends OperationFailure<'GraphQLFailure', GraphQLFailureType> {
  constructor(type?: GraphQLFailureType, cause?: unknown) {
    super('GraphQLFailure', type, cause);
  }
}

class AnswerError extends Error {
  readonly answer: AnswerFailure;

  constructor(answer: AnswerFailure) {
    super(`${answer.kind} ${answer.status}: ${answer.messages.join('; ')}`);
    this.answer = answer;
  }
}

/** Not for `incomplete`: that mutation was executed, and retrying it with a new token would repeat it. */
export const isUnauthenticated = ({ kind, status, messages }: AnswerFailure) =>
  kind !== 'incomplete' &&
  (status === 403 || messages.some((message) => message.includes('Unauthenticated')));

export const answerToFailure = (answer: AnswerFailure) =>
  new GraphQLFailure(isUnauthenticated(answer) ? 'unauthenticated' : undefined, new AnswerError(answer));

/** The error code of the back end, such as "PermissionDenied", also of a wrapped failure. Empty if there is none. */
export function extractGraphQLErrorCode(failure: unknown): string {
  if (failure instanceof OperationFailure) return extractGraphQLErrorCode(failure.cause);
  if (!(failure instanceof AnswerError)) return '';
  const codeMessage = failure.answer.messages.find((message) => message.includes('code = '));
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
  return type === 'unknown' && !(cause instanceof AnswerError && cause.answer.kind === 'graphql');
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
