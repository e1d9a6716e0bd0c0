import { chooseOtherFiles, type GalleryAsset } from '../../../core/device/gallery';
import type { PickedMedia } from '../../../core/files/PickedFile';
import { withFailureSheet } from '../../../core/overlays/withFailureMessage';
import { Presenter } from '../../../core/state/Presenter';
import { PhoneGallery } from '../domain/gallery/PhoneGallery';

export class ChooseMediaPresenter extends Presenter<object> {
  readonly gallery = new PhoneGallery(['image']);
  readonly #closePage: (media: PickedMedia) => void;

  constructor(closePage: (media: PickedMedia) => void) {
    super({});
    this.#closePage = closePage;
  }

  override start() {
    this.onClose(this.gallery.open());
  }

  readonly choose = async (asset: GalleryAsset) => {
    const result = await withFailureSheet(this.gallery.fetch(asset));
    if ('value' in result) this.#closePage(result.value);
  };

  readonly chooseOtherFiles = async () => {
    const readFiles = await chooseOtherFiles?.(this.gallery.kinds);
    const [media] = (await readFiles?.()) ?? [];
    if (media) this.#closePage(media);
  };
}
