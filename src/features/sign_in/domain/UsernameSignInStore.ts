import { ObservableStore } from '../../../core/state/ObservableStore';
import type { UsernameCodeRequest } from '../data/authRepository';

interface UsernameSignInDetails extends UsernameCodeRequest {
  readonly username: string;
  readonly code: string;
  readonly sentAt: number;
}

/** Keeps the input of a sign-in with username while the user goes back and forth between pages. */
export class UsernameSignInStore extends ObservableStore<UsernameSignInDetails> {
  constructor() {
    super({
      username: '',
      signInMethod: 'UNKNOWN',
      maskedIdentifier: '',
      sessionInfo: '',
      code: '',
      sentAt: 0,
    });
  }
}
