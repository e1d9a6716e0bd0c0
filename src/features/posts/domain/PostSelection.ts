import type { Id } from '../../../core/paging';
import { ObservableStore } from '../../../core/state/ObservableStore';

/** The posts that a person is choosing in a grid, first chosen first. While there is one, taps choose. */
export class PostSelection extends ObservableStore<readonly Id[]> {
  constructor() {
    super([]);
  }

  readonly toggle = (postId: Id) =>
    this.publish(
      this.value.includes(postId) ? this.value.filter((id) => id !== postId) : [...this.value, postId],
    );

  /** What was chosen meanwhile stays so. */
  readonly drop = (postIds: readonly Id[]) => this.publish(this.value.filter((id) => !postIds.includes(id)));

  readonly clear = () => this.publish([]);
}
