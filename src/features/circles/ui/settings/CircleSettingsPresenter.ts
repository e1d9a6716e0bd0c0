import { showRestriction } from '../../../../core/overlays/showRestriction';
import { withFailureSheet } from '../../../../core/overlays/withFailureMessage';
import type { Id } from '../../../../core/paging';
import { Presenter } from '../../../../core/state/Presenter';
import { loadCircle } from '../../domain/loadCircles';
import type { CircleSettingsEntry } from './circleSettingsEntries';

export class CircleSettingsPresenter extends Presenter<{ readonly notifiedAt: number }> {
  readonly #circleId: Id;

  constructor(circleId: Id) {
    super({ notifiedAt: 0 });
    this.#circleId = circleId;
  }

  /** Reloads rights and reports, which may have changed, also on pages opened from here. */
  readonly cameToFront = () => void withFailureSheet(loadCircle(this.#circleId));

  readonly open = async ({ isAllowed, open, restriction, notifies }: CircleSettingsEntry) => {
    if (!isAllowed && restriction) return showRestriction(restriction);
    const answer = await open();
    if (notifies && answer === true) this.emitIfNotClosed({ notifiedAt: Date.now() });
  };
}
