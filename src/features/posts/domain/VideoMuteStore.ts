import { ObservableStore } from '../../../core/state/ObservableStore';

/** Whether videos are muted. One setting for all videos: starting another video doesn't reset it. */
export class VideoMuteStore extends ObservableStore<boolean> {
  static readonly outlivesSession = true;
  constructor() {
    super(false);
  }
}
