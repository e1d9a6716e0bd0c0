import { getApps } from '@react-native-firebase/app';
import {
  type AuthCredential,
  getAuth,
  getIdToken,
  linkWithCredential,
  PhoneAuthProvider,
  signInWithCredential,
  signOut,
  unlink,
  verifyPhoneNumber,
} from '@react-native-firebase/auth';
import { codeRefusal, type CodeRefusal } from './codeRefusal';
import { firebaseAuth, userOf } from './firebaseUser';

export interface SentCode {
  readonly verificationId: string;
  /** Empty, unless the phone has read the text message automatically. */
  readonly code: string;
  /** The number is already verified, so the user does not have to enter a code. */
  readonly isVerified: boolean;
}

/** A user who is authenticated by phone number, Apple or Google. They may not have an Ombrel account yet. */
export interface AuthenticatedUser {
  readonly uid: string;
  /** The token is valid for about an hour, so read it only when you need it. */
  readIdToken(): Promise<string>;
}

/** Verifies a phone number with a code in a text message. */
export interface PhoneAuth {
  requestCode(phoneNumber: string): Promise<SentCode>;
  /**
   * Signs in with the code. A correct code works only once. With `accountToLink`, which was authenticated with Apple or
   * Google, links the number to that account. If the number already belongs to another user, returns that user.
   */
  confirmCode(
    sent: Pick<SentCode, 'verificationId' | 'code'>,
    accountToLink?: AuthenticatedUser,
  ): Promise<AuthenticatedUser | CodeRefusal>;
  signOut(): Promise<void>;
}

const secondsToReadMessage = 30;

export const phoneAuth: PhoneAuth = {
  requestCode: async (phoneNumber) =>
    new Promise((resolve, reject) => {
      // `true` sends a new code if the same number is requested again.
      verifyPhoneNumber(firebaseAuth(), phoneNumber, secondsToReadMessage, true).on(
        'state_changed',
        ({ state, verificationId, code, error }) => {
          if (state === 'error') reject(error ?? new Error('the number could not be verified'));
          else resolve({ verificationId, code: code ?? '', isVerified: state === 'verified' });
        },
      );
    }),

  async confirmCode({ verificationId, code }, accountToLink) {
    // Android sometimes verifies a number without a message. Firebase then uses its stored proof if the id is null.
    const id = code ? verificationId : (null as unknown as string);
    try {
      const credential = PhoneAuthProvider.credential(id, code);
      return accountToLink
        ? await linkPhoneNumber(accountToLink, credential)
        : userOf(await signInWithCredential(firebaseAuth(), credential));
    } catch (error) {
      const refusal = codeRefusal((error as { code?: string }).code);
      if (refusal) return refusal;
      throw error;
    }
  },

  async signOut() {
    if (getApps().length > 0 && getAuth().currentUser) await signOut(getAuth());
  },
};

async function linkPhoneNumber(
  { uid }: AuthenticatedUser,
  credential: AuthCredential,
): Promise<AuthenticatedUser> {
  const { currentUser } = firebaseAuth();
  // Firebase links the number to its current user.
  if (currentUser?.uid !== uid) throw new Error('another user has signed in since');
  try {
    // The user may have gone back and entered another number.
    if (currentUser.phoneNumber) await unlink(currentUser, 'phone');
    const { user } = await linkWithCredential(currentUser, credential);
    // Force a new token, because the old one doesn't contain the number.
    return { uid, readIdToken: () => getIdToken(user, true) };
  } catch (error) {
    const { code, userInfo } = error as {
      code?: string;
      userInfo?: { authCredential?: AuthCredential | null };
    };
    // The code cannot be used again, but the error can contain a new credential.
    if (code !== 'auth/credential-already-in-use' || !userInfo?.authCredential) throw error;
    return userOf(await signInWithCredential(firebaseAuth(), userInfo.authCredential));
  }
}
