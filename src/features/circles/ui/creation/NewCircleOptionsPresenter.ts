import { frontPageKey } from '../../../../core/navigation/navigation';
import type { PostType } from '../../../posts/domain/post';
import type { Circle } from '../../domain/circle';
import type { CircleChanges } from '../../domain/circleChanges';
import { createOrFindCircle } from '../../domain/createOrFindCircle';
import { openNextCreationStep } from '../../domain/openCircleCreation';
import { CircleFormPresenter } from '../editing/CircleFormPresenter';
import { newCircle, newCircleDraftKey } from './newCircle';

/** The second step of creating a circle. Creates it with the chosen options. */
export class NewCircleOptionsPresenter extends CircleFormPresenter {
  readonly #postKind: PostType | undefined;

  constructor(changes: CircleChanges, postKind: PostType | undefined) {
    super(newCircleDraftKey, changes);
    this.#postKind = postKind;
  }

  readonly create = async (options: Circle['options']) => {
    const { changes } = this.viewModel;
    const values = { ...newCircle, ...changes, ...(changes.picture && { image: undefined }) };
    const pageKey = frontPageKey();
    const result = await this.saveCircle(() => createOrFindCircle(values, options));
    if (!result || 'failure' in result || this.isClosed || frontPageKey() !== pageKey) return;
    openNextCreationStep({ circleId: result.value, postKind: this.#postKind });
  };
}
