import type { Id } from '../../../core/paging';

export interface GifItem {
  readonly id: Id;
  /** For screen readers. */
  readonly contentDescription: string;
  readonly url: string;
}

export interface GifCategory {
  readonly name: string;
  readonly image: string;
  /** The search text for the category's GIFs. */
  readonly searchterm: string;
}
