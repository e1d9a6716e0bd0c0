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

  /** Reloads the user's rights and the number of reports, which may have changed while another page was in front. */
  readonly onPageFocus = () => void withFailureSheet(loadCircle(this.#circleId));

  readonly open = async ({ isAllowed, open, restriction, sendsNotification }: CircleSettingsEntry) => {
    if (!isAllowed && restriction) return showRestriction(restriction);
    const result = await open();
    if (sendsNotification && result === true) this.emitIfNotClosed({ notifiedAt: Date.now() });
  };
}
