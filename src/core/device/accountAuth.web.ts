import { backendUrl } from '../environment/backendUrl';
import { returnSiteUrl } from '../environment/hosts';
import { authenticateInBrowser } from './authenticateInBrowser';
import { postToPhoneAuth, readUser } from './phoneAuth.web';
import { randomText } from './randomText';

/** Firebase does not support local addresses, so in browsers the back end simulates Apple and Google. */
async function signInAt(service: 'apple' | 'google') {
  const state = randomText();
  const redirectUri = `${returnSiteUrl}/login`;
  const asked = new URLSearchParams({ redirect_uri: redirectUri, state });
  const address = `${backendUrl()}/outside/${service}?${asked.toString()}`;
  const returned = await authenticateInBrowser({ address, redirectUri, state });
  const code = returned && new URL(returned).searchParams.get('code');
  return code ? readUser(await postToPhoneAuth('account', { service, code })) : undefined;
}

export const signInWithApple = () => signInAt('apple');
export const signInWithGoogle = () => signInAt('google');

/** Only possible on phones. */
export const endAppleSignIn = async () => true;
