import { locate } from '../../dependency_injection/locator';
import { asObject, readObject } from '../json';
import { logDebug, logError } from '../logging/logger';
import { passed } from '../passed';
import { AuthTokenStore } from '../session/AuthTokenStore';
import { isTokenExpired, parseAuthTokens, type AuthTokens } from '../session/authTokens';
import { privateProfileFields } from '../session/privateProfile';
import { knowsOtherTabs, oneTabAtATime } from '../storage/otherTabs';
import { tokenLifetime } from '../session/tokenLifetime';
import type { EngineAnswer } from './EngineConnection';
import { answerToFailure, isUnauthenticated } from './GraphQLFailure';

const refreshTokensDocument = () => `mutation refreshTokens($accessToken: String!, $refreshToken: String!) {
  refreshTokens(accessToken: $accessToken, refreshToken: $refreshToken ${tokenLifetime()}) {
    user { ${privateProfileFields} }
    authInfo { accessToken refreshToken }
  }
}`;

/** Answers nothing when it got lost on its way. */
type Ask = (query: string, variables: AuthTokens) => Promise<EngineAnswer | undefined>;
type Renew = (ask: Ask) => Promise<string | undefined>;

/** Renews the access token: once for everybody who needs a new one at the same time, in every tab. */
export class TokenRefresh {
  readonly #tokens = locate(AuthTokenStore);
  readonly #untilAnswered: (renew: Renew) => Promise<string>;
  #running: Promise<string> | undefined;
  /** A new token whose time is over has met a clock that is ahead. Then only the back end knows when to renew. */
  #isClockAhead = false;

  constructor(untilAnswered: (renew: Renew) => Promise<string>) {
    this.#untilAnswered = untilAnswered;
  }

  /** The token to send now: a new one when the stored one's time is over, or when it is the one that was refused. */
  async validAccessToken(refused = ''): Promise<string> {
    await this.#tokens.readAuthTokens();
    const isOver = ({ accessToken }: AuthTokens) =>
      accessToken !== '' && (accessToken === refused || (!this.#isClockAhead && isTokenExpired(accessToken)));
    if (isOver(this.#tokens.tokens)) await this.#tokens.catchUp();
    const { tokens } = this.#tokens;
    const { accessToken, refreshToken } = tokens;
    if (!refreshToken || !isOver(tokens) || isTokenExpired(refreshToken)) return accessToken;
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
    // In turns, since each refresh token may count only once. What waits for a network lets other tabs try meanwhile.
    this.#running = this.#untilAnswered((ask) =>
      oneTabAtATime('token refresh', () => this.#refresh(refused, ask)),
    );
    try {
      return await this.#running;
    } finally {
      this.#running = undefined;
    }
  }

  async #refresh(refused: string, ask: Ask): Promise<string | undefined> {
    await this.#tokens.catchUp();
    const { tokens } = this.#tokens;
    const { accessToken } = tokens;
    const refreshToken = tokens.refreshToken || accessToken;
    // Another tab has done it.
    if (accessToken !== refused) return accessToken;
    if (isTokenExpired(refreshToken)) {
      this.#tokens.onRefused();
      return '';
    }
    const answer = await ask(refreshTokensDocument(), { accessToken, refreshToken });
    if (!answer) return undefined;
    // Signed out or in again meanwhile: this answer belongs to nobody.
    if (this.#tokens.tokens !== tokens) return '';
    if ('kind' in answer) {
      logError(answerToFailure(answer), 'refreshing the access token', { report: false });
      return isUnauthenticated(answer) ? this.#findNewer(tokens) : '';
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

  /** Where tabs can't take turns, another one may have just used them: then its new ones are on their way. */
  async #findNewer(refused: AuthTokens): Promise<string> {
    for (let looks = knowsOtherTabs ? 1 : 50; looks > 0; looks -= 1) {
      await this.#tokens.catchUp();
      if (this.#tokens.tokens !== refused) return this.#tokens.tokens.accessToken;
      if (looks > 1) await passed(100);
    }
    this.#tokens.onRefused();
    return '';
  }
}
