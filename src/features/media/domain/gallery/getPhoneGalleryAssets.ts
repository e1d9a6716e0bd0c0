import { readGallery, type GalleryAsset } from '../../../../core/device/gallery';
import { failureOf, type OperationFailure } from '../../../../core/failure';
import { logError } from '../../../../core/logging/logger';
import type { CursorInput, PaginatedList } from '../../../../core/paging';
import { failed, success, type Result } from '../../../../core/result';

/** The cursor's id is the number of the page. */
export async function getPhoneGalleryAssets(
  { id, limit }: CursorInput,
  kinds: readonly GalleryAsset['kind'][],
): Promise<Result<OperationFailure, PaginatedList<GalleryAsset>>> {
  const page = Number(id);
  try {
    const items = await readGallery(kinds, page * limit, limit);
    return success({
      items,
      pageInfo: { lastId: String(page + 1), hasNextPage: items.length === limit, needsRetry: false },
    });
  } catch (error) {
    logError(error, 'reading the gallery', { report: false });
    return failed(failureOf('GetPhoneGalleryAssetsFailure')(error));
  }
}
