import type { Id } from '../../../core/paging';
import { ObservableStore } from '../../../core/state/ObservableStore';

/** Posts that were shared in a chat and that this user can't see: deleted, refused or never there. */
export class MissingPosts extends ObservableStore<readonly Id[]> {
  constructor() {
    super([]);
  }

  add(postId: Id) {
    if (!this.value.includes(postId)) this.publish([...this.value, postId]);
  }
}
