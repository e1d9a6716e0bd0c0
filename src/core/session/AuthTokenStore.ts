import { isEqual } from '../equality';
import { failureOf } from '../failure';
import { logError } from '../logging/logger';
import { failed, success, type Result } from '../result';
import { SerialTaskQueue } from '../SerialTaskQueue';
import { secureStore } from '../storage/secureStore';
import { noTokens, type AuthTokens } from './authTokens';

const readFailure = failureOf('GetAuthTokenFailure');
const saveFailure = failureOf('SaveAuthTokenFailure');

/** The tokens of the signed-in user, in memory and in the secure store. */
export class AuthTokenStore {
  static readonly outlivesSession = true;
  #tokens: AuthTokens | undefined;
  readonly #storeQueue = new SerialTaskQueue();
  /** Called when the session is over: the back end refuses the tokens, or another tab has removed them. */
  onSessionOver = () => {};

  /** `noTokens` until the store has been read. */
  get tokens(): AuthTokens {
    return this.#tokens ?? noTokens;
  }

  readAuthTokens = async (): Promise<Result<ReturnType<typeof readFailure>, AuthTokens>> =>
    this.#tokens ? success(this.#tokens) : this.readSharedTokens();

  /** Reads tokens that another tab has renewed. A signed-out tab ignores a sign-in in another tab until it restarts. */
  async readSharedTokens(): Promise<Result<ReturnType<typeof readFailure>, AuthTokens>> {
    const oldTokens = this.#tokens;
    if (oldTokens && !(secureStore.isShared && oldTokens.accessToken)) return success(oldTokens);
    try {
      const stored = await this.#storeQueue.runSerially(async () => ({
        accessToken: await secureStore.read('GQL_ACCESS_TOKEN'),
        refreshToken: await secureStore.read('GQL_REFRESH_TOKEN'),
      }));
      // If the user signed in or out during the read, the tokens in memory are newer.
      if (this.#tokens !== oldTokens || isEqual(stored, oldTokens)) return success(this.tokens);
      this.#tokens = stored;
      if (oldTokens && !stored.accessToken) this.onSessionOver();
      return success(stored);
    } catch (error) {
      logError(error, 'reading the tokens');
      return failed(readFailure(error));
    }
  }

  /**
   * Forgets the tokens. In browsers, only in this tab and until it restarts: the tabs share the stored tokens, which
   * may be another user's by now.
   */
  async forgetTokens() {
    if (secureStore.isShared) this.#tokens = noTokens;
    else await this.saveAuthTokens(noTokens);
  }

  /** Reads the tokens again when the app starts, because other tabs may have changed them. */
  reloadTokens() {
    if (secureStore.isShared) this.#tokens = undefined;
    return this.readAuthTokens();
  }

  /** The new tokens are used at once. They are written to the store in call order. */
  async saveAuthTokens(tokens: AuthTokens): Promise<Result<ReturnType<typeof saveFailure>, void>> {
    this.#tokens = tokens;
    try {
      await this.#storeQueue.runSerially(async () => {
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
