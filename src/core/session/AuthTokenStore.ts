import { failureOf } from '../failure';
import { logError } from '../logging/logger';
import { failed, success, type Result } from '../result';
import { SerialTaskQueue } from '../SerialTaskQueue';
import { ObservableStore } from '../state/ObservableStore';
import { secureStore } from '../storage/secureStore';
import { noTokens, type AuthTokens } from './authTokens';

const readFailure = failureOf('GetAuthTokenFailure');
const saveFailure = failureOf('SaveAuthTokenFailure');

/** The tokens of the signed-in person, in memory and in the secure store. */
export class AuthTokenStore {
  static readonly outlivesSession = true;
  readonly changes = new ObservableStore<AuthTokens>(noTokens);
  #read: Promise<void> | undefined;
  #known = false;
  #writes = new SerialTaskQueue();

  async readAuthTokens(): Promise<Result<ReturnType<typeof readFailure>, AuthTokens>> {
    try {
      if (!this.#known) await (this.#read ??= this.#load());
      return success(this.changes.value);
    } catch (error) {
      this.#read = undefined;
      logError(error, 'reading the tokens');
      return failed(readFailure(error));
    }
  }

  /** The new pair counts at once; writing it follows, in the order of the calls. */
  async saveAuthTokens(tokens: AuthTokens): Promise<Result<ReturnType<typeof saveFailure>, void>> {
    this.#known = true;
    this.changes.publish(tokens);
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

  async #load() {
    const [accessToken, refreshToken] = await Promise.all([
      secureStore.read('GQL_ACCESS_TOKEN'),
      secureStore.read('GQL_REFRESH_TOKEN'),
    ]);
    // A sign-in or log-out meanwhile knows better than the store did.
    if (!this.#known) this.changes.publish({ accessToken, refreshToken });
    this.#known = true;
  }
}
