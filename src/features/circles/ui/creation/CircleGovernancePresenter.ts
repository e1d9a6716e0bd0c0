import { openPage } from '../../../../core/navigation/navigation';
import type { Id } from '../../../../core/paging';
import type { ComposedPostContent } from '../../../posts/domain/composedPost';
import { changeCircle } from '../../domain/changeCircle';
import { CircleFormPresenter } from '../editing/CircleFormPresenter';

export class CircleGovernancePresenter extends CircleFormPresenter {
  readonly #next: { circleId: Id; content: ComposedPostContent | undefined };

  constructor(circleId: Id, content: ComposedPostContent | undefined) {
    super(`kind of the circle ${circleId}`);
    this.#next = { circleId, content };
  }

  readonly save = async () => {
    const { kind = 'DIRECTOR' } = this.viewModel.changes;
    const answer = await this.saveBy(() => changeCircle(this.#next.circleId, { kind }));
    if (answer && 'value' in answer && !this.isClosed)
      void openPage('SeedsTutorial', this.#next, { root: true });
  };
}
