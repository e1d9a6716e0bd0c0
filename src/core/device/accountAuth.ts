import { AppleAuthProvider, GoogleAuthProvider, signInWithCredential } from '@react-native-firebase/auth';
import { GoogleSignin } from '@react-native-google-signin/google-signin';
import { AppleAuthenticationScope, signInAsync } from 'expo-apple-authentication';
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
    if ((error as { code?: string }).code === 'ERR_REQUEST_CANCELED') return undefined;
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
