import { isEqual } from '../equality';
import { failureOf } from '../failure';
import { logError } from '../logging/logger';
import { failed, success, type Result } from '../result';
import { SerialTaskQueue } from '../SerialTaskQueue';
import { secureStore } from '../storage/secureStore';
import { noTokens, type AuthTokens } from './authTokens';

const readFailure = failureOf('GetAuthTokenFailure');
const saveFailure = failureOf('SaveAuthTokenFailure');

/** The tokens of the signed-in person, in memory and in the secure store. */
export class AuthTokenStore {
  static readonly outlivesSession = true;
  #tokens: AuthTokens | undefined;
  readonly #writes = new SerialTaskQueue();
  /** The back end no longer accepts them, or another tab has removed them: the session is over. */
  onRefused = () => {};

  /** Nobody's until they have been read. */
  get tokens(): AuthTokens {
    return this.#tokens ?? noTokens;
  }

  readAuthTokens = async (): Promise<Result<ReturnType<typeof readFailure>, AuthTokens>> =>
    this.#tokens ? success(this.#tokens) : this.catchUp();

  /** Other tabs renew them too. Whoever else has signed in there is met only at the next start. */
  async catchUp(): Promise<Result<ReturnType<typeof readFailure>, AuthTokens>> {
    const before = this.#tokens;
    if (before && !(secureStore.isShared && before.accessToken)) return success(before);
    try {
      const stored = await this.#writes.runSerially(async () => ({
        accessToken: await secureStore.read('GQL_ACCESS_TOKEN'),
        refreshToken: await secureStore.read('GQL_REFRESH_TOKEN'),
      }));
      // A sign-in or log-out meanwhile knows better than the store did.
      if (this.#tokens !== before || isEqual(stored, before)) return success(this.tokens);
      this.#tokens = stored;
      if (before && !stored.accessToken) this.onRefused();
      return success(stored);
    } catch (error) {
      logError(error, 'reading the tokens');
      return failed(readFailure(error));
    }
  }

  /** Nobody's, until the next start or sign-in. What tabs have in common may be another one's, and stays. */
  async leave() {
    if (secureStore.isShared) this.#tokens = noTokens;
    else await this.saveAuthTokens(noTokens);
  }

  /** At a start. */
  readAnew() {
    if (secureStore.isShared) this.#tokens = undefined;
    return this.readAuthTokens();
  }

  /** The new pair counts at once; writing it follows, in the order of the calls. */
  async saveAuthTokens(tokens: AuthTokens): Promise<Result<ReturnType<typeof saveFailure>, void>> {
    this.#tokens = tokens;
    try {
      await this.#writes.runSerially(async () => {
        await secureStore.write('GQL_ACCESS_TOKEN', tokens.accessToken);
        await secureStore.write('GQL_REFRESH_TOKEN', tokens.refreshToken);
      });
      return success(undefined);
    } catch (error) {
      logError(error, 'saving the tokens');
      return failed(saveFailure(error));
    }
  }
}
