import { fetchAsset, followGallery, type GalleryAsset } from '../../../../core/device/gallery';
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
  /** What was tapped and is on its way: some pictures lie in a cloud. */
  readonly coming: readonly string[];
  /** The copies of what was tapped, by the id that it has in the gallery. */
  readonly copies: Readonly<Record<string, PickedMedia>>;
}

/** The gallery as somebody looks through it to choose. */
export class PhoneGallery extends ObservableStore<GalleryState> {
  readonly kinds: readonly GalleryAsset['kind'][];
  readonly #fetches = new SerialTaskQueue();
  readonly #assets = new PagedLoader({
    read: () => this.value.assets,
    write: (assets) => this.change({ assets }),
    fetch: (cursor) => getPhoneGalleryAssets(cursor, this.kinds),
    pageSize: 20,
  });

  constructor(kinds: readonly GalleryAsset['kind'][]) {
    super({ assets: notLoadedYet(), coming: [], copies: {} });
    this.kinds = kinds;
  }

  /** Reads it anew, now and whenever it changes: its pages would shift. Answers how to stop. */
  readonly open = () => {
    void this.#assets.reload();
    return followGallery(() => void this.#assets.reload());
  };

  readonly loadNextPage = () => this.#assets.loadNextPage();

  async fetch(asset: GalleryAsset): Promise<Result<OperationFailure, PickedMedia>> {
    const { id } = asset;
    this.change({ coming: [...this.value.coming, id] });
    try {
      // Two large ones at once can end the app.
      const copy = this.value.copies[id] ?? (await this.#fetches.runSerially(() => fetchAsset(asset)));
      this.change({ copies: { ...this.value.copies, [id]: copy } });
      return success(copy);
    } catch (error) {
      logError(error, 'a picture of the gallery', { report: false });
      return failed(failureOf('GetPhoneGalleryAssetFailure')(error));
    } finally {
      this.change({ coming: this.value.coming.filter((other) => other !== id) });
    }
  }
}
