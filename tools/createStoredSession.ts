import type { Backend } from '../backend/src/server.ts';

/** Returns what a device stores for a signed-in user. Phones store the tokens separately. */
export function createStoredSession({ controls }: Backend, username: string) {
  const { accessToken, refreshToken } = controls.signIn(username);
  const { id, languages } = controls.person(username);
  return {
    tokens: { GQL_ACCESS_TOKEN: accessToken, GQL_REFRESH_TOKEN: refreshToken },
    items: {
      'users/current_user': JSON.stringify({ id, username, language: languages }),
      welcomeScreenShown: 'true',
      hasUserAgreedToTerms: 'true',
    },
  };
}
