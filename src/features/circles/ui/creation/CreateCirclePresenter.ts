import { waitUntilFilesPicked } from '../../../../core/device/isPickingFiles';
import { StoredFields } from '../../../../core/files/StoredFields';
import { openPage, frontPageKey } from '../../../../core/navigation/navigation';
import type { Id } from '../../../../core/paging';
import type { PostType } from '../../../posts/domain/post';
import type { CircleChanges } from '../../domain/circleChanges';
import { openNextCreationStep } from '../../domain/openCircleCreation';
import { CircleFormPresenter } from '../editing/CircleFormPresenter';
import { chooseCircleGroup } from './chooseCircleGroup';
import { chooseCircleLanguage } from './chooseCircleLanguage';
import { newCircle, newCircleDraftKey } from './newCircle';

/** The first step of creating a circle. */
export class CreateCirclePresenter extends CircleFormPresenter {
  readonly #postKind: PostType | undefined;

  constructor(postKind: PostType | undefined) {
    super(newCircleDraftKey);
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

  readonly openOptionsStep = async () => {
    if (this.isLoadingPhoto) {
      const formPageKey = frontPageKey();
      this.emitIfNotClosed({ isSaving: true });
      // While `isSaving` is true, `applyChange` would add the photo even after the form has closed, and overwrite the
      // draft of a form that was opened in the meantime.
      this.onClose(() => this.emit({ isSaving: false }));
      await waitUntilFilesPicked();
      this.emitIfNotClosed({ isSaving: false });
      // The user went to another page while the photo was loading.
      if (frontPageKey() !== formPageKey) return;
    }
    const { changes } = this.viewModel;
    await openPage('NewCircleOptions', { changes, postKind: this.#postKind });
    // The user is back from the second step. Keep the options chosen there, so that the step shows them when it opens
    // again. `change` would ignore them while the circle is being created.
    const { options } = new StoredFields<CircleChanges>(newCircleDraftKey).read();
    if (options) this.applyChange({ options });
    // If the circle is already being created, continue with it: sending the form again would create a second one.
    const pageKey = frontPageKey();
    const circleId = (await this.waitForEarlierSave()) as Id | undefined;
    if (circleId !== undefined && !this.isClosed && frontPageKey() === pageKey)
      openNextCreationStep({ circleId, postKind: this.#postKind });
  };
}
