import { chooseOtherFiles, type GalleryAsset } from '../../../core/device/gallery';
import type { PickedMedia } from '../../../core/files/PickedFile';
import { withFailureSheet } from '../../../core/overlays/withFailureMessage';
import { Presenter } from '../../../core/state/Presenter';
import { PhoneGallery } from '../domain/gallery/PhoneGallery';

export class ChooseMediaPresenter extends Presenter<object> {
  readonly gallery = new PhoneGallery(['image']);
  readonly #closePage: (chosen: PickedMedia) => void;

  constructor(closePage: (chosen: PickedMedia) => void) {
    super({});
    this.#closePage = closePage;
  }

  override start() {
    this.onClose(this.gallery.open());
  }

  readonly choose = async (asset: GalleryAsset) => {
    const answer = await withFailureSheet(this.gallery.fetch(asset));
    if ('value' in answer) this.#closePage(answer.value);
  };

  readonly chooseOtherFiles = async () => {
    const read = await chooseOtherFiles?.(this.gallery.kinds);
    const [chosen] = (await read?.()) ?? [];
    if (chosen) this.#closePage(chosen);
  };
}
