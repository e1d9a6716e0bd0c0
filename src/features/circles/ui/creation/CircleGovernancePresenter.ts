import { openPage, pageInFront } from '../../../../core/navigation/navigation';
import { changeCircle } from '../../domain/changeCircle';
import type { MadeCircle } from '../../domain/openCircleCreation';
import { CircleFormPresenter } from '../editing/CircleFormPresenter';

export class CircleGovernancePresenter extends CircleFormPresenter {
  readonly #circle: MadeCircle;

  constructor(circle: MadeCircle) {
    super(`kind of the circle ${circle.circleId}`);
    this.#circle = circle;
  }

  readonly save = async () => {
    const { kind = 'DIRECTOR' } = this.viewModel.changes;
    const here = pageInFront();
    const answer = await this.saveBy(() => changeCircle(this.#circle.circleId, { kind }));
    if (!answer || 'failure' in answer || this.isClosed || pageInFront() !== here) return;
    void openPage('SeedsTutorial', this.#circle);
  };
}
