import type { Id } from '../../../core/paging';

/** Something that people like, with circles of its own. */
export interface Interest {
  readonly id: Id;
  readonly name: string;
  /** Empty for some. */
  readonly emoji: string;
}
