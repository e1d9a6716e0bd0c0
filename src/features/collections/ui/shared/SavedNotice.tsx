import { preloadPage } from '../../../../core/navigation/lazyPage';
import { openSheet, showTappableNotice } from '../../../../core/overlays/overlays';
import type { Id } from '../../../../core/paging';
import type { Post } from '../../../posts/domain/post';
import { postProperties, trackPostButton } from '../../../posts/domain/postEvents';
import { hasFeedEvents, type PostPlace } from '../../../posts/domain/postPlace';
import { loadSaveToCollection, LazySaveToCollection } from '../LazySaveToCollection';
import { PostNoticeBanner } from './PostNoticeBanner';

const openSaveToCollectionSheet = (postId: Id) =>
  openSheet<void>((close) => <LazySaveToCollection postId={postId} onClose={() => close()} />);

/** Offers to add a newly saved post to a collection. The notice for the next post replaces this one. */
export class SavedNotice {
  #closeNotice = () => {};

  show(post: Post, shownIn: PostPlace) {
    this.close();
    // Load the sheet in advance, as the next tap may open it.
    preloadPage(loadSaveToCollection).catch(() => {});
    const closing = new Promise<void>((resolve) => (this.#closeNotice = resolve));
    const choose = () => {
      this.close();
      if (hasFeedEvents(shownIn)) trackPostButton('save_post_from_feed', postProperties(post));
      void openSaveToCollectionSheet(post.id);
    };
    void showTappableNotice(<PostNoticeBanner post={post} onTap={choose} />, closing);
  }

  readonly close = () => this.#closeNotice();
}
