import type { Id } from '../../../core/paging';
import { OptimisticStore } from '../../../core/state/OptimisticStore';
import { ObservableStore } from '../../../core/state/ObservableStore';
import type { Comment } from './comment';

export interface WrittenComment {
  readonly postId: Id;
  readonly id: Id;
  readonly parentId: Id;
}

/** Every comment that a page holds: in a thread, or under its post in a feed. */
export class CommentStore extends OptimisticStore<Comment> {
  /** The comment that was written here last: whoever shows the thread of its post takes it in. */
  readonly written = new ObservableStore<WrittenComment | undefined>(undefined);
}
