import { AuthTokenStore } from '../../../core/session/AuthTokenStore';
import { locate } from '../../../dependency_injection/locator';

/** Invalidates the access token, to test how the app handles a refusal. */
export async function invalidateToken() {
  const store = locate(AuthTokenStore);
  await store.readAuthTokens();
  return store.saveAuthTokens({ ...store.tokens, accessToken: `invalidToken${Math.random()}` });
}
