import { backendUrl } from '../environment/backendUrl';
import { signInRedirectBaseUrl } from '../environment/hosts';
import { authenticateInBrowser } from './authenticateInBrowser';
import { postToPhoneAuth, readUser } from './phoneAuth.web';
import { randomText } from './randomText';

/** Firebase does not support local addresses, so in browsers the back end simulates Apple and Google. */
async function signInWith(service: 'apple' | 'google') {
  const state = randomText();
  const redirectUri = `${signInRedirectBaseUrl}/login`;
  const params = new URLSearchParams({ redirect_uri: redirectUri, state });
  const address = `${backendUrl()}/outside/${service}?${params.toString()}`;
  const returnedUrl = await authenticateInBrowser({ address, redirectUri, state });
  const code = returnedUrl && new URL(returnedUrl).searchParams.get('code');
  return code ? readUser(await postToPhoneAuth('account', { service, code })) : undefined;
}

export const signInWithApple = () => signInWith('apple');
export const signInWithGoogle = () => signInWith('google');

/** Only possible on phones. */
export const endAppleSignIn = async () => true;
