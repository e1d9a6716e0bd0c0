import { chooseBesideGallery, type GalleryAsset } from '../../../core/device/gallery';
import type { PickedMedia } from '../../../core/files/PickedFile';
import { tellBySheet } from '../../../core/overlays/tellFailure';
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
    this.untilClosed(this.gallery.open());
  }

  readonly choose = async (asset: GalleryAsset) => {
    const answer = await tellBySheet(this.gallery.fetch(asset));
    if ('value' in answer) this.#closePage(answer.value);
  };

  readonly chooseBeside = async () => {
    const read = await chooseBesideGallery?.(this.gallery.kinds);
    const [chosen] = (await read?.()) ?? [];
    if (chosen) this.#closePage(chosen);
  };
}
