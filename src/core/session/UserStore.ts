import { ObservableStore } from '../state/ObservableStore';
import { noProfile, type PrivateProfile } from './privateProfile';

/** The signed-in user; `noProfile` when there is none. */
export class UserStore extends ObservableStore<PrivateProfile> {
  static readonly outlivesSession = true;
  constructor() {
    super(noProfile);
  }

  get isSignedIn() {
    return this.value.user.id !== '';
  }
}
