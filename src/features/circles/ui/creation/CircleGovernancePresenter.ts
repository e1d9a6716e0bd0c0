import { openPage, frontPageKey } from '../../../../core/navigation/navigation';
import { changeCircle } from '../../domain/changeCircle';
import type { CreatedCircle } from '../../domain/openCircleCreation';
import { CircleFormPresenter } from '../editing/CircleFormPresenter';

export class CircleGovernancePresenter extends CircleFormPresenter {
  readonly #circle: CreatedCircle;

  constructor(circle: CreatedCircle) {
    super(`kind of the circle ${circle.circleId}`);
    this.#circle = circle;
  }

  readonly save = async () => {
    const { kind = 'DIRECTOR' } = this.viewModel.changes;
    const here = frontPageKey();
    const answer = await this.saveBy(() => changeCircle(this.#circle.circleId, { kind }));
    if (!answer || 'failure' in answer || this.isClosed || frontPageKey() !== here) return;
    void openPage('SeedsTutorial', this.#circle);
  };
}
