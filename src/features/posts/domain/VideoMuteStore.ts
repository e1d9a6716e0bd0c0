import { ObservableStore } from '../../../core/state/ObservableStore';

/** Whether videos are silent: one choice for all of them. A new video takes it over and never resets it. */
export class VideoMuteStore extends ObservableStore<boolean> {
  static readonly outlivesSession = true;
  constructor() {
    super(false);
  }
}
