import { tellBySheet } from '../../../../core/overlays/tellFailure';
import type { Id } from '../../../../core/paging';
import { Presenter } from '../../../../core/state/Presenter';
import { loadCircle } from '../../domain/loadCircles';
import type { CircleSettingsEntry } from './circleSettingsEntries';
import { showRestriction } from './showRestriction';

export class CircleSettingsPresenter extends Presenter<object> {
  readonly #circleId: Id;

  constructor(circleId: Id) {
    super({});
    this.#circleId = circleId;
  }

  /** Rights and reports may have changed meanwhile, also on the pages above. */
  readonly cameToFront = () => void tellBySheet(loadCircle(this.#circleId));

  readonly open = ({ isAllowed, open, restriction }: CircleSettingsEntry) => {
    if (isAllowed || !restriction) void open();
    else showRestriction(restriction);
  };
}
