import type { Id } from '../../../core/paging';
import { ObservableStore } from '../../../core/state/ObservableStore';

/** Posts that were shared in a chat but that this user can't see: deleted, access denied or nonexistent. */
export class MissingPosts extends ObservableStore<readonly Id[]> {
  constructor() {
    super([]);
  }

  add(postId: Id) {
    if (!this.value.includes(postId)) this.publish([...this.value, postId]);
  }
}
