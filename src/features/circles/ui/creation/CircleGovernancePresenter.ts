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
    const pageKey = frontPageKey();
    const result = await this.saveCircle(() => changeCircle(this.#circle.circleId, { kind }));
    if (!result || 'failure' in result || this.isClosed || frontPageKey() !== pageKey) return;
    void openPage('SeedsTutorial', this.#circle);
  };
}
