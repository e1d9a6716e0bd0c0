import { getApps } from '@react-native-firebase/app';
import { getAuth, getIdToken, type UserCredential } from '@react-native-firebase/auth';
import { NoFirebaseAuth } from './NoFirebaseAuth';

export function firebaseAuth() {
  if (getApps().length === 0) throw new NoFirebaseAuth();
  return getAuth();
}

export const userOf = ({ user }: UserCredential) => ({
  uid: user.uid,
  readIdToken: () => getIdToken(user),
});
