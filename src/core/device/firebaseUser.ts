import { getApps } from '@react-native-firebase/app';
import { getAuth, getIdToken, type UserCredential } from '@react-native-firebase/auth';
import { NoFirebaseAuth } from './NoFirebaseAuth';
import type { PhoneUser } from './phoneAuth';

export function firebaseAuth() {
  if (getApps().length === 0) throw new NoFirebaseAuth();
  return getAuth();
}

export const userOf = ({ user }: UserCredential): PhoneUser => ({
  uid: user.uid,
  readIdToken: () => getIdToken(user),
});
