import { getApps } from '@react-native-firebase/app';
import {
  getAuth,
  getIdToken,
  PhoneAuthProvider,
  signInWithCredential,
  signOut,
  verifyPhoneNumber,
} from '@react-native-firebase/auth';
import { NoFirebaseAuth } from './NoFirebaseAuth';

export interface SentCode {
  readonly verificationId: string;
  /** Empty, unless the phone has read the message by itself. */
  readonly code: string;
  /** The phone has already proven its number; there is nothing to type. */
  readonly isProven: boolean;
}

/** Somebody whose phone number is proven. They may or may not have an account with us. */
export interface PhoneUser {
  readonly uid: string;
  /** Good for about an hour, so ask for it when it is needed. */
  readIdToken(): Promise<string>;
}

/** Proves by a code in a text message that a number is a person's own. */
export interface PhoneAuth {
  requestCode(phoneNumber: string): Promise<SentCode>;
  /** Answers nobody when the code is wrong. With Firebase a right one counts only once. */
  confirmCode(sent: Pick<SentCode, 'verificationId' | 'code'>): Promise<PhoneUser | undefined>;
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

  async confirmCode({ verificationId, code }) {
    // Android sometimes proves a number without any message. Firebase keeps that proof and uses it when no id is given.
    const id = code ? verificationId : (null as unknown as string);
    try {
      const { user } = await signInWithCredential(firebaseAuth(), PhoneAuthProvider.credential(id, code));
      return { uid: user.uid, readIdToken: () => getIdToken(user) };
    } catch (error) {
      if ((error as { code?: string }).code === 'auth/invalid-verification-code') return undefined;
      throw error;
    }
  },

  async signOut() {
    if (getApps().length > 0 && getAuth().currentUser) await signOut(getAuth());
  },
};

function firebaseAuth() {
  if (getApps().length === 0) throw new NoFirebaseAuth();
  return getAuth();
}
