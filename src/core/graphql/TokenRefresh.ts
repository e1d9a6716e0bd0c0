import { locate } from '../../dependency_injection/locator';
import { asObject, readObject } from '../json';
import { logDebug, logError } from '../logging/logger';
import { AuthTokenStore } from '../session/AuthTokenStore';
import { isTokenExpired, parseAuthTokens, type AuthTokens } from '../session/authTokens';
import { privateProfileFields } from '../session/privateProfile';
import { tokenLifetime } from '../session/tokenLifetime';
import type { EngineAnswer } from './EngineConnection';
import { answerToFailure, isUnauthenticated } from './GraphQLFailure';

const refreshTokensDocument = () => `mutation refreshTokens($accessToken: String!, $refreshToken: String!) {
  refreshTokens(accessToken: $accessToken, refreshToken: $refreshToken ${tokenLifetime()}) {
    user { ${privateProfileFields} }
    authInfo { accessToken refreshToken }
  }
}`;

type Ask = (query: string, variables: AuthTokens) => Promise<EngineAnswer>;

/** Renews the access token: once for everybody who needs a new one at the same time. */
export class TokenRefresh {
  readonly #tokens = locate(AuthTokenStore);
  readonly #ask: Ask;
  #running: Promise<string> | undefined;
  /** A new token whose time is over has met a clock that is ahead. Then only the back end knows when to renew. */
  #isClockAhead = false;

  constructor(ask: Ask) {
    this.#ask = ask;
  }

  /** The token to send now: a new one when the stored one's time is over, or when it is the one that was refused. */
  async validAccessToken(refused = ''): Promise<string> {
    await this.#tokens.readAuthTokens();
    const { accessToken, refreshToken } = this.#tokens.tokens;
    const isOver = accessToken === refused || (!this.#isClockAhead && isTokenExpired(accessToken));
    if (!accessToken || !refreshToken || !isOver || isTokenExpired(refreshToken)) return accessToken;
    return (await this.#refreshAccessToken(accessToken)) || accessToken;
  }

  /** Asks once more with a new token when the back end refuses the first one. */
  async askWithToken(ask: (token: string) => Promise<EngineAnswer>): Promise<EngineAnswer> {
    const token = await this.validAccessToken();
    const answer = await ask(token);
    if (!token || !('kind' in answer) || !isUnauthenticated(answer)) return answer;
    const renewed = await this.#refreshAccessToken(token);
    return renewed ? ask(renewed) : answer;
  }

  /** Answers a token in place of the one that was refused, or "" when there is none to be had. */
  async #refreshAccessToken(refused: string): Promise<string> {
    const { accessToken } = this.#tokens.tokens;
    if (accessToken !== refused) return accessToken;
    if (this.#running) {
      logDebug("There is already 'refreshToken' request in progress, waiting until its finished");
      return this.#running;
    }
    logDebug('Refreshing accessToken...');
    this.#running = this.#refresh(this.#tokens.tokens);
    try {
      return await this.#running;
    } finally {
      this.#running = undefined;
    }
  }

  async #refresh(tokens: AuthTokens): Promise<string> {
    const { accessToken } = tokens;
    const refreshToken = tokens.refreshToken || accessToken;
    if (!accessToken) return '';
    if (isTokenExpired(refreshToken)) {
      this.#tokens.onRefused();
      return '';
    }
    const answer = await this.#ask(refreshTokensDocument(), { accessToken, refreshToken });
    // Signed out or in again meanwhile: this answer belongs to nobody.
    if (this.#tokens.tokens !== tokens) return '';
    if ('kind' in answer) {
      logError(answerToFailure(answer), 'refreshing the access token', { report: false });
      if (isUnauthenticated(answer)) this.#tokens.onRefused();
      return '';
    }
    const pair = parseAuthTokens(readObject(readObject(asObject(answer.data), 'refreshTokens'), 'authInfo'));
    if (!pair.accessToken || !pair.refreshToken) {
      logError('refreshed without an answer of tokens', '', { report: false });
      return '';
    }
    this.#isClockAhead = isTokenExpired(pair.accessToken);
    await this.#tokens.saveAuthTokens(pair);
    return pair.accessToken;
  }
}
