import { untilPicked } from '../../../../core/device/isPicking';
import { KeptChanges } from '../../../../core/files/KeptChanges';
import { openPage, pageInFront } from '../../../../core/navigation/navigation';
import type { Id } from '../../../../core/paging';
import type { PostType } from '../../../posts/domain/post';
import type { CircleChanges } from '../../domain/circleChanges';
import { goOnWithCreation } from '../../domain/openCircleCreation';
import { CircleFormPresenter } from '../editing/CircleFormPresenter';
import { chooseCircleGroup } from './chooseCircleGroup';
import { chooseCircleLanguage } from './chooseCircleLanguage';
import { newCircle, newCirclePlace } from './newCircle';

/** The first step of creating a circle. */
export class CreateCirclePresenter extends CircleFormPresenter {
  readonly #postKind: PostType | undefined;

  constructor(postKind: PostType | undefined) {
    super(newCirclePlace);
    this.#postKind = postKind;
  }

  readonly chooseGroup = async () => {
    const group = await chooseCircleGroup();
    if (group) this.change({ group });
  };

  readonly chooseLanguage = async () => {
    const language = await chooseCircleLanguage(this.viewModel.changes.language ?? newCircle.language);
    if (language) this.change({ language });
  };

  readonly goOn = async () => {
    if (this.isLoadingPhoto) {
      const form = pageInFront();
      this.emitIfNotClosed({ isSaving: true });
      await untilPicked();
      this.emitIfNotClosed({ isSaving: false });
      // The user went to another page while the photo was loading.
      if (pageInFront() !== form) return;
    }
    const { changes } = this.viewModel;
    await openPage('NewCircleOptions', { changes, postKind: this.#postKind });
    // The user is back from the second step. Keep the options chosen there, so that the step shows them when it opens
    // again. `change` would ignore them while the circle is being created.
    const { options } = new KeptChanges<CircleChanges>(newCirclePlace).read();
    if (options) this.note({ options });
    // If the circle is already being created, continue with it: sending the form again would create a second one.
    const here = pageInFront();
    const circleId = (await this.waitForEarlierSave()) as Id | undefined;
    if (circleId !== undefined && !this.isClosed && pageInFront() === here)
      goOnWithCreation({ circleId, postKind: this.#postKind });
  };
}
