import { OperationFailure } from '../failure';
import type { AnswerFailure } from './protocol';

type GraphQLFailureType = 'unauthenticated' | 'variablePreparationError' | 'fileSizeTooBig';

/** The failure of every GraphQL call. Its cause tells what the back end said, never what was sent. */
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

/** With a new token a change that was made already would go out once more. */
export const isUnauthenticated = ({ kind, status, messages }: AnswerFailure) =>
  kind !== 'incomplete' &&
  (status === 403 || messages.some((message) => message.includes('Unauthenticated')));

export const answerToFailure = (answer: AnswerFailure) =>
  new GraphQLFailure(isUnauthenticated(answer) ? 'unauthenticated' : undefined, new AnswerError(answer));

/** The code that the back end gave with a refusal ("PermissionDenied"), also below an operation's own failure. */
export function extractGraphQLErrorCode(failure: unknown): string {
  if (failure instanceof OperationFailure) return extractGraphQLErrorCode(failure.cause);
  if (!(failure instanceof AnswerError)) return '';
  const told = failure.answer.messages.find((message) => message.includes('code = '));
  return /code = (.*?)\s/.exec(told ?? '')?.[1] ?? '';
}

/** What a gateway says when the answer from behind it got lost. */
const lostBehindGateway = ['DeadlineExceeded', 'Unavailable'];

/**
 * Whether nobody knows what the back end did: no answer came, or none that can be read. A refusal did nothing. See
 * `lookWhenLost`.
 */
export function isAnswerLost(failure: unknown): boolean {
  if (!(failure instanceof OperationFailure)) return false;
  if (!(failure instanceof GraphQLFailure)) return isAnswerLost(failure.cause);
  const { type, cause } = failure;
  if (lostBehindGateway.includes(extractGraphQLErrorCode(failure))) return true;
  return type === 'unknown' && !(cause instanceof AnswerError && cause.answer.kind === 'graphql');
}

/** As `failureOf`, for what some people may not do: that is told apart. */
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
