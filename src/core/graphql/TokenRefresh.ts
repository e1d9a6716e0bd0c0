import { locate } from '../../dependency_injection/locator';
import { asObject, readObject } from '../json';
import { logDebug, logError } from '../logging/logger';
import { delay } from '../delay';
import { AuthTokenStore } from '../session/AuthTokenStore';
import { isTokenExpired, parseAuthTokens, type AuthTokens } from '../session/authTokens';
import { privateProfileFields } from '../session/privateProfile';
import { hasTabLocks, withTabLock } from '../storage/otherTabs';
import { tokenLifetimeArgument } from '../session/tokenLifetimeArgument';
import type { EngineAnswer } from './EngineConnection';
import { answerToFailure, isUnauthenticated } from './GraphQLFailure';

const refreshTokensDocument = () => `mutation refreshTokens($accessToken: String!, $refreshToken: String!) {
  refreshTokens(accessToken: $accessToken, refreshToken: $refreshToken ${tokenLifetimeArgument()}) {
    user { ${privateProfileFields} }
    authInfo { accessToken refreshToken }
  }
}`;

/** Resolves with undefined if the request or its response got lost. */
type SendQuery = (query: string, variables: AuthTokens) => Promise<EngineAnswer | undefined>;
type Renew = (ask: SendQuery) => Promise<string | undefined>;

/** Renews the access token. Parallel requests share one refresh, even in different tabs. */
export class TokenRefresh {
  readonly #tokens = locate(AuthTokenStore);
  readonly #untilAnswered: (renew: Renew) => Promise<string>;
  #running: Promise<string> | undefined;
  /** True if a new token seems expired because the device's clock is ahead. Then only a refusal triggers a renewal. */
  #isClockAhead = false;

  constructor(untilAnswered: (renew: Renew) => Promise<string>) {
    this.#untilAnswered = untilAnswered;
  }

  /** Returns the token to send. Renews it first if it has expired or equals `refused`. */
  async validAccessToken(refused = ''): Promise<string> {
    await this.#tokens.readAuthTokens();
    const isOver = ({ accessToken }: AuthTokens) =>
      accessToken !== '' && (accessToken === refused || (!this.#isClockAhead && isTokenExpired(accessToken)));
    if (isOver(this.#tokens.tokens)) await this.#tokens.readSharedTokens();
    const { tokens } = this.#tokens;
    const { accessToken, refreshToken } = tokens;
    if (!refreshToken || !isOver(tokens) || isTokenExpired(refreshToken)) return accessToken;
    return (await this.#refreshAccessToken(accessToken)) || accessToken;
  }

  /** Sends a request, and repeats it with a new token if the back end refuses the first one. */
  async askWithToken(ask: (token: string) => Promise<EngineAnswer>): Promise<EngineAnswer> {
    const token = await this.validAccessToken();
    const answer = await ask(token);
    if (!token || !('kind' in answer) || !isUnauthenticated(answer)) return answer;
    const renewed = await this.#refreshAccessToken(token);
    return renewed ? ask(renewed) : answer;
  }

  /** Returns a token that replaces the refused one, or "" if there is none. */
  async #refreshAccessToken(refused: string): Promise<string> {
    const { accessToken } = this.#tokens.tokens;
    if (accessToken !== refused) return accessToken;
    if (this.#running) {
      logDebug('A token refresh is already in progress, waiting for it');
      return this.#running;
    }
    logDebug('Refreshing accessToken...');
    // One tab at a time, because a refresh token may work only once. The lock is released between attempts, so that a
    // tab without a network does not block the others.
    this.#running = this.#untilAnswered((ask) =>
      withTabLock('token refresh', () => this.#refresh(refused, ask)),
    );
    try {
      return await this.#running;
    } finally {
      this.#running = undefined;
    }
  }

  async #refresh(refused: string, ask: SendQuery): Promise<string | undefined> {
    await this.#tokens.readSharedTokens();
    const { tokens } = this.#tokens;
    const { accessToken } = tokens;
    const refreshToken = tokens.refreshToken || accessToken;
    // Another tab has already renewed it.
    if (accessToken !== refused) return accessToken;
    if (isTokenExpired(refreshToken)) {
      this.#tokens.onSessionOver();
      return '';
    }
    const answer = await ask(refreshTokensDocument(), { accessToken, refreshToken });
    if (!answer) return undefined;
    // The user signed out or in again during the request, so discard the response.
    if (this.#tokens.tokens !== tokens) return '';
    if ('kind' in answer) {
      logError(answerToFailure(answer), 'refreshing the access token', { report: false });
      return isUnauthenticated(answer) ? this.#findNewer(tokens) : '';
    }
    const pair = parseAuthTokens(readObject(readObject(asObject(answer.data), 'refreshTokens'), 'authInfo'));
    if (!pair.accessToken || !pair.refreshToken) {
      logError('the token refresh returned no tokens', '', { report: false });
      return '';
    }
    this.#isClockAhead = isTokenExpired(pair.accessToken);
    await this.#tokens.saveAuthTokens(pair);
    return pair.accessToken;
  }

  /** If tabs cannot take turns, another one may have used the refresh token first: waits for its new tokens. */
  async #findNewer(refused: AuthTokens): Promise<string> {
    for (let looks = hasTabLocks ? 1 : 50; looks > 0; looks -= 1) {
      await this.#tokens.readSharedTokens();
      if (this.#tokens.tokens !== refused) return this.#tokens.tokens.accessToken;
      if (looks > 1) await delay(100);
    }
    this.#tokens.onSessionOver();
    return '';
  }
}
