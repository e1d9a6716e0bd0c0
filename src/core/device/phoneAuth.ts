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
  /** Empty, unless the phone has read the message by itself. */
  readonly code: string;
  /** The phone has already proven its number; there is nothing to type. */
  readonly isProven: boolean;
}

/**
 * Somebody who has proven who they are, by their phone number or at Apple or Google. They may or may not have an account
 * with us.
 */
export interface PhoneUser {
  readonly uid: string;
  /** Good for about an hour, so ask for it when it is needed. */
  readIdToken(): Promise<string>;
}

/** Proves by a code in a text message that a number is a person's own. */
export interface PhoneAuth {
  requestCode(phoneNumber: string): Promise<SentCode>;
  /**
   * With Firebase a right code counts only once. The number becomes that of `newcomer`, who came by Apple or Google; one
   * that has a user already answers that user.
   */
  confirmCode(
    sent: Pick<SentCode, 'verificationId' | 'code'>,
    newcomer?: PhoneUser,
  ): Promise<PhoneUser | CodeRefusal>;
  signOut(): Promise<void>;
}

const secondsToReadMessage = 30;

export const phoneAuth: PhoneAuth = {
  requestCode: async (phoneNumber) =>
    new Promise((settle, refuse) => {
      // "true" makes a repeated request for the same number a resend.
      verifyPhoneNumber(firebaseAuth(), phoneNumber, secondsToReadMessage, true).on(
        'state_changed',
        ({ state, verificationId, code, error }) => {
          if (state === 'error') refuse(error ?? new Error('the number could not be verified'));
          else settle({ verificationId, code: code ?? '', isProven: state === 'verified' });
        },
      );
    }),

  async confirmCode({ verificationId, code }, newcomer) {
    // Android sometimes proves a number without any message. Firebase keeps that proof and uses it when no id is given.
    const id = code ? verificationId : (null as unknown as string);
    try {
      const credential = PhoneAuthProvider.credential(id, code);
      return newcomer
        ? await giveNumber(newcomer, credential)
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

async function giveNumber({ uid }: PhoneUser, credential: AuthCredential): Promise<PhoneUser> {
  const { currentUser } = firebaseAuth();
  // Firebase gives the number to whoever is signed in there.
  if (currentUser?.uid !== uid) throw new Error('somebody else has signed in meanwhile');
  try {
    // They may have gone back and typed another one.
    if (currentUser.phoneNumber) await unlink(currentUser, 'phone');
    const { user } = await linkWithCredential(currentUser, credential);
    // A token from before doesn't name the number.
    return { uid, readIdToken: () => getIdToken(user, true) };
  } catch (error) {
    const { code, userInfo } = error as {
      code?: string;
      userInfo?: { authCredential?: AuthCredential | null };
    };
    // The code is spent by now, but there may be a fresh proof in its place.
    if (code !== 'auth/credential-already-in-use' || !userInfo?.authCredential) throw error;
    return userOf(await signInWithCredential(firebaseAuth(), userInfo.authCredential));
  }
}
