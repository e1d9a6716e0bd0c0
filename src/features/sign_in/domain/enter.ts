import { extractGraphQLErrorCode, type GraphQLFailure } from '../../../core/graphql/GraphQLFailure';
import { failed, type Result } from '../../../core/result';
import type { SignInResult } from '../data/authRepository';
import { logInFailure, type LogInFailure } from './logInFailure';
import { startSession } from './startSession';

type Request = Promise<Result<GraphQLFailure, SignInResult>>;
/** Codes of the back end that mean something to whoever signs in. */
type Refusals = Readonly<Record<string, LogInFailure['type']>>;

/** An answer without a session is none. */
export async function readSession(
  request: Request,
  refusals: Refusals = {},
): Promise<Result<LogInFailure, SignInResult>> {
  const answer = await request;
  if ('failure' in answer) {
    const type = refusals[extractGraphQLErrorCode(answer.failure)] ?? 'unknown';
    return failed(logInFailure(type, answer.failure));
  }
  const { tokens, profile } = answer.value;
  return tokens.accessToken && profile.user.id
    ? answer
    : failed(logInFailure('unknown', 'no session answered'));
}

/** Signs in with what the back end answers. */
export async function enter(
  request: Request,
  attempt: AbortSignal,
  refusals?: Refusals,
): Promise<Result<LogInFailure, void>> {
  const session = await readSession(request, refusals);
  return 'failure' in session ? session : startSession(session.value, attempt);
}
