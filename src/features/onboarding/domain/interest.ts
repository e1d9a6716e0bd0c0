import type { Id } from '../../../core/paging';

/** A topic with matching circles. New users choose some during sign-up. */
export interface Interest {
  readonly id: Id;
  readonly name: string;
  /** May be empty. */
  readonly emoji: string;
}
