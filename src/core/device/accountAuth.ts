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
import type { PhoneUser } from './phoneAuth';
import { randomText } from './randomText';

/** Answers nobody when the person closed it. So does the other one. */
export async function signInWithApple(): Promise<PhoneUser | undefined> {
  const auth = firebaseAuth();
  const nonce = randomText();
  try {
    const { identityToken } = await signInAsync({
      requestedScopes: [AppleAuthenticationScope.EMAIL, AppleAuthenticationScope.FULL_NAME],
      // Apple signs the digest, and Firebase wants to see what it was made of.
      nonce: await digestStringAsync(CryptoDigestAlgorithm.SHA256, nonce),
    });
    return userOf(await signInWithCredential(auth, AppleAuthProvider.credential(identityToken ?? '', nonce)));
  } catch (error) {
    if (wasClosed(error)) return undefined;
    throw error;
  }
}

const wasClosed = (error: unknown) => (error as { code?: string }).code === 'ERR_REQUEST_CANCELED';

/**
 * Apple lists the app among those that somebody signs in to until this ends it. It takes a code that is good for minutes,
 * so Apple asks the person anew. Answers false when they closed that, and true at once for whoever never came by Apple.
 */
export async function endAppleSignIn(): Promise<boolean> {
  const { currentUser } = getApps().length > 0 ? getAuth() : {};
  const cameByApple = currentUser?.providerData.some(({ providerId }) => providerId === 'apple.com');
  // Other phones can't ask Apple.
  if (!cameByApple || !(await isAvailableAsync())) return true;
  try {
    const { authorizationCode } = await signInAsync();
    await revokeToken(getAuth(), authorizationCode ?? '');
    return true;
  } catch (error) {
    if (wasClosed(error)) return false;
    throw error;
  }
}

export async function signInWithGoogle(): Promise<PhoneUser | undefined> {
  const auth = firebaseAuth();
  // Without this id Android answers no token, and on iPhones Google's own code ends the app.
  const { googleWebClientId } = await locate(EnvironmentConfigProvider).getEnvironmentConfig();
  GoogleSignin.configure({ webClientId: googleWebClientId });
  await GoogleSignin.hasPlayServices({ showPlayServicesUpdateDialog: true });
  // It remembers the account of last time, and would offer no other.
  await GoogleSignin.signOut();
  const { type, data } = await GoogleSignin.signIn();
  if (type === 'cancelled') return undefined;
  return userOf(await signInWithCredential(auth, GoogleAuthProvider.credential(data.idToken)));
}
