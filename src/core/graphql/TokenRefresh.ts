import { locate } from '../../dependency_injection/locator';
import { asObject, readObject } from '../json';
import { logDebug, logError } from '../logging/logger';
import { delay } from '../delay';
import { AuthTokenStore } from '../session/AuthTokenStore';
import { isTokenExpired, parseAuthTokens, type AuthTokens } from '../session/authTokens';
import { privateProfileFields } from '../session/privateProfile';
import { hasTabLocks, withTabLock } from '../storage/tabLocks';
import { tokenLifetimeArgument } from '../session/tokenLifetimeArgument';
import type { EngineResponse } from './EngineConnection';
import { toGraphQLFailure, isUnauthenticated } from './GraphQLFailure';

const refreshTokensDocument = () => `mutation refreshTokens($accessToken: String!, $refreshToken: String!) {
  refreshTokens(accessToken: $accessToken, refreshToken: $refreshToken ${tokenLifetimeArgument()}) {
    user { ${privateProfileFields} }
    authInfo { accessToken refreshToken }
  }
}`;

/** Resolves with undefined if the request or its response got lost. */
type SendQuery = (query: string, variables: AuthTokens) => Promise<EngineResponse | undefined>;
type RefreshAttempt = (send: SendQuery) => Promise<string | undefined>;

/** Renews the access token. Parallel requests share one refresh, even in different tabs. */
export class TokenRefresh {
  readonly #tokens = locate(AuthTokenStore);
  readonly #retryUntilResponse: (attempt: RefreshAttempt) => Promise<string>;
  #refreshInFlight: Promise<string> | undefined;
  /** True if a new token seems expired because the device's clock is ahead. Then only a refusal triggers a renewal. */
  #isClockAhead = false;

  constructor(retryUntilResponse: (attempt: RefreshAttempt) => Promise<string>) {
    this.#retryUntilResponse = retryUntilResponse;
  }

  /** Returns the token to send. Renews it first if it has expired or equals `refusedToken`. */
  async getValidAccessToken(refusedToken = ''): Promise<string> {
    await this.#tokens.readAuthTokens();
    const needsRefresh = ({ accessToken }: AuthTokens) =>
      accessToken !== '' &&
      (accessToken === refusedToken || (!this.#isClockAhead && isTokenExpired(accessToken)));
    if (needsRefresh(this.#tokens.tokens)) await this.#tokens.readSharedTokens();
    const { tokens } = this.#tokens;
    const { accessToken, refreshToken } = tokens;
    if (!refreshToken || !needsRefresh(tokens) || isTokenExpired(refreshToken)) return accessToken;
    return (await this.#refreshAccessToken(accessToken)) || accessToken;
  }

  /** Sends a request, and repeats it with a new token if the back end refuses the first one. */
  async sendWithToken(send: (token: string) => Promise<EngineResponse>): Promise<EngineResponse> {
    const token = await this.getValidAccessToken();
    const response = await send(token);
    if (!token || !('kind' in response) || !isUnauthenticated(response)) return response;
    const newToken = await this.#refreshAccessToken(token);
    return newToken ? send(newToken) : response;
  }

  /** Returns a token that replaces the refused one, or "" if there is none. */
  async #refreshAccessToken(refusedToken: string): Promise<string> {
    const { accessToken } = this.#tokens.tokens;
    if (accessToken !== refusedToken) return accessToken;
    if (this.#refreshInFlight) {
      logDebug('A token refresh is already in progress, waiting for it');
      return this.#refreshInFlight;
    }
    logDebug('Refreshing accessToken...');
    // One tab at a time, because a refresh token may work only once. The lock is released between attempts, so that a
    // tab without a network does not block the others.
    this.#refreshInFlight = this.#retryUntilResponse((send) =>
      withTabLock('token refresh', () => this.#refresh(refusedToken, send)),
    );
    try {
      return await this.#refreshInFlight;
    } finally {
      this.#refreshInFlight = undefined;
    }
  }

  async #refresh(refusedToken: string, send: SendQuery): Promise<string | undefined> {
    await this.#tokens.readSharedTokens();
    const { tokens } = this.#tokens;
    const { accessToken } = tokens;
    const refreshToken = tokens.refreshToken || accessToken;
    // Another tab has already renewed it.
    if (accessToken !== refusedToken) return accessToken;
    if (isTokenExpired(refreshToken)) {
      this.#tokens.onSessionOver();
      return '';
    }
    const response = await send(refreshTokensDocument(), { accessToken, refreshToken });
    if (!response) return undefined;
    // The user signed out or in again during the request, so discard the response.
    if (this.#tokens.tokens !== tokens) return '';
    if ('kind' in response) {
      logError(toGraphQLFailure(response), 'refreshing the access token', { report: false });
      return isUnauthenticated(response) ? this.#waitForNewTokens(tokens) : '';
    }
    const newTokens = parseAuthTokens(
      readObject(readObject(asObject(response.data), 'refreshTokens'), 'authInfo'),
    );
    if (!newTokens.accessToken || !newTokens.refreshToken) {
      logError('the token refresh returned no tokens', '', { report: false });
      return '';
    }
    this.#isClockAhead = isTokenExpired(newTokens.accessToken);
    await this.#tokens.saveAuthTokens(newTokens);
    return newTokens.accessToken;
  }

  /**
   * Called when the back end refuses the refresh token. In browsers without locks between tabs, another tab may have used
   * it first, so this waits for the new tokens of that tab.
   */
  async #waitForNewTokens(refusedTokens: AuthTokens): Promise<string> {
    for (let checksLeft = hasTabLocks ? 1 : 50; checksLeft > 0; checksLeft -= 1) {
      await this.#tokens.readSharedTokens();
      if (this.#tokens.tokens !== refusedTokens) return this.#tokens.tokens.accessToken;
      if (checksLeft > 1) await delay(100);
    }
    this.#tokens.onSessionOver();
    return '';
  }
}
