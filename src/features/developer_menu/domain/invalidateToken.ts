import { AuthTokenStore } from '../../../core/session/AuthTokenStore';
import { locate } from '../../../dependency_injection/locator';

/** Breaks the access token, to see what the app does when it is refused. */
export async function invalidateToken() {
  const store = locate(AuthTokenStore);
  await store.readAuthTokens();
  return store.saveAuthTokens({ ...store.tokens, accessToken: `invalidToken${Math.random()}` });
}
