import { ObservableStore } from '../../../core/state/ObservableStore';
import type { UsernameCodeRequest } from '../data/authRepository';

interface UsernameSignInDetails extends UsernameCodeRequest {
  readonly username: string;
  readonly code: string;
  readonly sentAt: number;
}

/** Keeps what somebody typed who signs in by their user name, while they go back and forth. */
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
