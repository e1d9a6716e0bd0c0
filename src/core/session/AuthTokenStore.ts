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
  /** The back end no longer accepts them: the session is over. */
  onRefused = () => {};

  /** Nobody's until they have been read. */
  get tokens(): AuthTokens {
    return this.#tokens ?? noTokens;
  }

  async readAuthTokens(): Promise<Result<ReturnType<typeof readFailure>, AuthTokens>> {
    try {
      const stored = this.#tokens ?? {
        accessToken: await secureStore.read('GQL_ACCESS_TOKEN'),
        refreshToken: await secureStore.read('GQL_REFRESH_TOKEN'),
      };
      // A sign-in or log-out meanwhile knows better than the store did.
      return success((this.#tokens ??= stored));
    } catch (error) {
      logError(error, 'reading the tokens');
      return failed(readFailure(error));
    }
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
