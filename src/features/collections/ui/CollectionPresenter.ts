import { frontPageKey } from '../../../core/navigation/navigation';
import { confirmAndRun } from '../../../core/overlays/askToConfirm';
import { showActionSheet } from '../../../core/overlays/showActionSheet';
import { withFailureSheet } from '../../../core/overlays/withFailureMessage';
import { UserStore } from '../../../core/session/UserStore';
import { Presenter } from '../../../core/state/Presenter';
import { locate } from '../../../dependency_injection/locator';
import { strings } from '../../../localization/strings';
import { PostSelection } from '../../posts/domain/PostSelection';
import { PostStore } from '../../posts/domain/PostStore';
import { savedPostChanges } from '../../posts/domain/tapBookmark';
import { deleteCollection, removeCollectionPosts } from '../domain/changeCollections';
import { isGeneral, type Collection } from '../domain/collection';
import { CollectionPosts } from '../domain/CollectionPosts';

export class CollectionPresenter extends Presenter<object> {
  readonly posts: CollectionPosts;
  readonly selection = new PostSelection();
  readonly isOwn: boolean;
  readonly canDelete: boolean;
  readonly #collection: Collection;
  readonly #close: () => void;
  #pageKey: string | undefined;

  constructor(collection: Collection, close: () => void) {
    super({});
    this.posts = new CollectionPosts(collection.id);
    this.isOwn = collection.ownerId === locate(UserStore).value.user.id;
    this.canDelete = this.isOwn && !isGeneral(collection);
    this.#collection = collection;
    this.#close = close;
  }

  override start() {
    this.onClose(this.posts.open());
    this.onClose(
      savedPostChanges.subscribe(() => frontPageKey() === this.#pageKey && this.#removeUnsavedPosts()),
    );
  }

  /** Removes posts that the user has unsaved in the viewer, which keeps them so that they can be saved again. */
  readonly onPageFocus = () => {
    this.#pageKey = frontPageKey();
    this.#removeUnsavedPosts();
  };

  /** Waits until the back end has confirmed the change: a request in flight may still fail. */
  #removeUnsavedPosts() {
    if (!this.isOwn) return;
    const store = locate(PostStore);
    for (const { postId } of this.posts.rows.value.list.items)
      if ([store.get(postId), store.serverCopy(postId)].every((post) => post?.saved === false))
        this.posts.remove(postId);
  }

  readonly loadMore = () => withFailureSheet(this.posts.loadMore());
  readonly refresh = () => withFailureSheet(this.posts.refresh());

  readonly removeSelected = async () => {
    const { deletePostsCount, deletePostsConfirm, deleteAction } = strings();
    const selectedIds = this.selection.value;
    const remove = async () => {
      const result = await removeCollectionPosts(this.#collection.id, selectedIds);
      if ('value' in result) {
        for (const postId of selectedIds) this.posts.remove(postId);
        this.selection.deselect(selectedIds);
      }
      return result;
    };
    const title = deletePostsCount(selectedIds.length);
    if (
      (await confirmAndRun({ confirmLabel: deleteAction, title, text: deletePostsConfirm, act: remove })) ===
      false
    )
      this.selection.deselect(selectedIds);
  };

  readonly showOptions = () =>
    void showActionSheet([
      { label: strings().deleteCollection, icon: 'assets/images/delete.webp', action: this.#delete },
    ]);

  readonly #delete = async () => {
    const { deleteCollection: confirmLabel, deleteCollectionConfirm } = strings();
    const act = () => deleteCollection(this.#collection.id);
    if (await confirmAndRun({ confirmLabel, text: deleteCollectionConfirm, act })) this.#close();
  };
}
