import type { Id } from '../../../core/paging';
import { ObservableStore } from '../../../core/state/ObservableStore';

/** The selected posts of a grid, in order of selection. While any are selected, a tap selects instead of opening. */
export class PostSelection extends ObservableStore<readonly Id[]> {
  constructor() {
    super([]);
  }

  readonly toggle = (postId: Id) =>
    this.publish(
      this.value.includes(postId) ? this.value.filter((id) => id !== postId) : [...this.value, postId],
    );

  /** Deselects only these posts. Posts selected in the meantime stay selected. */
  readonly deselect = (postIds: readonly Id[]) =>
    this.publish(this.value.filter((id) => !postIds.includes(id)));

  readonly clear = () => this.publish([]);
}
