import { extractGraphQLErrorCode, type GraphQLFailure } from '../../../core/graphql/GraphQLFailure';
import { failed, type Result } from '../../../core/result';
import type { SignInResult } from '../data/authRepository';
import { logInFailure, type LogInFailure } from './logInFailure';

/** Fails if the response contains no session. `refusals` maps the back end's error codes to failure types. */
export async function readSession(
  request: Promise<Result<GraphQLFailure, SignInResult>>,
  refusals: Readonly<Record<string, LogInFailure['type']>> = {},
): Promise<Result<LogInFailure, SignInResult>> {
  const result = await request;
  if ('failure' in result) {
    const type = refusals[extractGraphQLErrorCode(result.failure)] ?? 'unknown';
    return failed(logInFailure(type, result.failure));
  }
  const { tokens, profile } = result.value;
  return tokens.accessToken && profile.user.id
    ? result
    : failed(logInFailure('unknown', 'no session in the response'));
}
