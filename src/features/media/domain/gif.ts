import type { Id } from '../../../core/paging';

/** A short moving picture, made by somebody elsewhere. */
export interface GifItem {
  readonly id: Id;
  /** For those who can't see it. */
  readonly contentDescription: string;
  readonly url: string;
}

export interface GifCategory {
  readonly name: string;
  readonly image: string;
  /** Finds its GIFs. */
  readonly searchterm: string;
}
