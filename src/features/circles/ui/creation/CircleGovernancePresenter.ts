import { openPage } from '../../../../core/navigation/navigation';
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
    const answer = await this.saveBy(() => changeCircle(this.#circle.circleId, { kind }));
    if (answer && 'value' in answer && !this.isClosed) void openPage('SeedsTutorial', this.#circle);
  };
}
