import { getApps } from '@react-native-firebase/app';
import {
  AppleAuthProvider,
  getAuth,
  GoogleAuthProvider,
  revokeToken,
  signInWithCredential,
} from '@react-native-firebase/auth';
import { GoogleSignin } from '@react-native-google-signin/google-signin';
import { AppleAuthenticationScope, isAvailableAsync, signInAsync } from 'expo-apple-authentication';
import { CryptoDigestAlgorithm, digestStringAsync } from 'expo-crypto';
import { locate } from '../../dependency_injection/locator';
import { EnvironmentConfigProvider } from '../environment/EnvironmentConfigProvider';
import { firebaseAuth, userOf } from './firebaseUser';
import type { AuthenticatedUser } from './phoneAuth';
import { randomText } from './randomText';

/** Returns undefined if the user cancels, as does `signInWithGoogle`. */
export async function signInWithApple(): Promise<AuthenticatedUser | undefined> {
  const auth = firebaseAuth();
  const nonce = randomText();
  try {
    const { identityToken } = await signInAsync({
      requestedScopes: [AppleAuthenticationScope.EMAIL, AppleAuthenticationScope.FULL_NAME],
      // Apple receives only the hash of the nonce. Firebase needs the nonce itself to verify it.
      nonce: await digestStringAsync(CryptoDigestAlgorithm.SHA256, nonce),
    });
    return userOf(await signInWithCredential(auth, AppleAuthProvider.credential(identityToken ?? '', nonce)));
  } catch (error) {
    if (isCancellation(error)) return undefined;
    throw error;
  }
}

const isCancellation = (error: unknown) => (error as { code?: string }).code === 'ERR_REQUEST_CANCELED';

/**
 * Disconnects the app from the user's Apple account. This needs a fresh authorization code, so Apple asks the user to
 * confirm. Returns false if they cancel, and true if there is nothing to disconnect.
 */
export async function endAppleSignIn(): Promise<boolean> {
  const { currentUser } = getApps().length > 0 ? getAuth() : {};
  const usesAppleSignIn = currentUser?.providerData.some(({ providerId }) => providerId === 'apple.com');
  // Apple sign-in is not available on all phones.
  if (!usesAppleSignIn || !(await isAvailableAsync())) return true;
  try {
    const { authorizationCode } = await signInAsync();
    await revokeToken(getAuth(), authorizationCode ?? '');
    return true;
  } catch (error) {
    if (isCancellation(error)) return false;
    throw error;
  }
}

export async function signInWithGoogle(): Promise<AuthenticatedUser | undefined> {
  const auth = firebaseAuth();
  // Without this id, Android returns no token, and on iPhones Google's library crashes the app.
  const { googleWebClientId } = await locate(EnvironmentConfigProvider).getEnvironmentConfig();
  GoogleSignin.configure({ webClientId: googleWebClientId });
  await GoogleSignin.hasPlayServices({ showPlayServicesUpdateDialog: true });
  // Otherwise Google reuses the last account and offers no others.
  await GoogleSignin.signOut();
  const { type, data } = await GoogleSignin.signIn();
  if (type === 'cancelled') return undefined;
  return userOf(await signInWithCredential(auth, GoogleAuthProvider.credential(data.idToken)));
}
