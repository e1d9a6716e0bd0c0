import { logFirebaseAnalyticsEvent, trackAnalyticsEvent } from '../../../core/analytics/events';
import { measureTimeInFront } from '../../../core/device/timeInFront';
import { UserStore } from '../../../core/session/UserStore';
import { locate } from '../../../dependency_injection/locator';
import { savePostScreenTime } from '../data/postsRepository';
import type { Post } from './post';
import { postProperties } from './postEvents';

/** Reports how long a view shows its post, and how often its video was watched in full. Create one per view. */
export class PostTimer {
  readonly #post: Post;
  #timesWatched = 0;

  constructor(post: Post) {
    this.#post = post;
  }

  /** Call this when the post comes into view. Returns a function to call when the post leaves the view. */
  readonly start = () => measureTimeInFront((milliseconds) => this.#report(milliseconds));

  #report(milliseconds: number) {
    const { id, content } = this.#post;
    const user_id = locate(UserStore).value.user.id;
    if (!user_id) return;
    void savePostScreenTime(id, milliseconds, 'content');
    if (content.type !== 'VIDEO') {
      logFirebaseAnalyticsEvent('post_viewing_time', { post_id: id, user_id, duration: milliseconds });
      this.#trackWatched({ watch_time: wholeSeconds(milliseconds) });
    } else if (content.duration > 0) {
      const length = content.duration * 1000;
      this.#timesWatched += Math.floor(milliseconds / length);
      this.#trackWatched({
        watch_time: wholeSeconds(milliseconds % length),
        video_total_time: content.duration,
        times_watched: this.#timesWatched,
      });
    }
  }

  #trackWatched(times: { watch_time: number; video_total_time?: number; times_watched?: number }) {
    trackAnalyticsEvent('Post Watched', { ...postProperties(this.#post), ...times });
  }
}

const wholeSeconds = (milliseconds: number) => Math.floor(milliseconds / 1000);
