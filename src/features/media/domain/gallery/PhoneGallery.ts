import { fetchAsset, subscribeToGallery, type GalleryAsset } from '../../../../core/device/gallery';
import { failureOf, type OperationFailure } from '../../../../core/failure';
import type { PickedMedia } from '../../../../core/files/PickedFile';
import { logError } from '../../../../core/logging/logger';
import { notLoadedYet, PagedLoader, type PagedState } from '../../../../core/lists/PagedLoader';
import { failed, success, type Result } from '../../../../core/result';
import { SerialTaskQueue } from '../../../../core/SerialTaskQueue';
import { ObservableStore } from '../../../../core/state/ObservableStore';
import { getPhoneGalleryAssets } from './getPhoneGalleryAssets';

interface GalleryState {
  readonly assets: PagedState<GalleryAsset>;
  /** The ids of tapped assets that are still loading, perhaps from the cloud. */
  readonly loadingIds: readonly string[];
  /** The copies of tapped assets, by their id in the gallery. */
  readonly copies: Readonly<Record<string, PickedMedia>>;
}

/** The phone's gallery, for choosing pictures and videos. */
export class PhoneGallery extends ObservableStore<GalleryState> {
  readonly kinds: readonly GalleryAsset['kind'][];
  readonly #fetchQueue = new SerialTaskQueue();
  readonly #assets = new PagedLoader({
    read: () => this.value.assets,
    write: (assets) => this.change({ assets }),
    fetch: (cursor) => getPhoneGalleryAssets(cursor, this.kinds),
    pageSize: 20,
  });

  constructor(kinds: readonly GalleryAsset['kind'][]) {
    super({ assets: notLoadedYet, loadingIds: [], copies: {} });
    this.kinds = kinds;
  }

  /**
   * Loads the gallery, and reloads it when it changes. Otherwise the next page could repeat or skip pictures. Returns
   * an unsubscribe function.
   */
  readonly open = () => {
    void this.#assets.reload();
    return subscribeToGallery(() => void this.#assets.reload());
  };

  readonly loadNextPage = () => this.#assets.loadNextPage();

  async fetch(asset: GalleryAsset): Promise<Result<OperationFailure, PickedMedia>> {
    const { id } = asset;
    this.change({ loadingIds: [...this.value.loadingIds, id] });
    try {
      // One at a time: two large files at once can crash the app.
      const copy = this.value.copies[id] ?? (await this.#fetchQueue.runSerially(() => fetchAsset(asset)));
      this.change({ copies: { ...this.value.copies, [id]: copy } });
      return success(copy);
    } catch (error) {
      logError(error, 'loading a file from the gallery', { report: false });
      return failed(failureOf('GetPhoneGalleryAssetFailure')(error));
    } finally {
      this.change({ loadingIds: this.value.loadingIds.filter((other) => other !== id) });
    }
  }
}
