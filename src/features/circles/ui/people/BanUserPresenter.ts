import { withFailureSheet } from '../../../../core/overlays/withFailureMessage';
import type { Id } from '../../../../core/paging';
import { SearchedList } from '../../../../core/lists/SearchedList';
import type { Person } from '../../../../core/session/person';
import { Presenter } from '../../../../core/state/Presenter';
import { searchOthers } from '../../../profiles/domain/searchUsers';
import { openBanUserSheet } from '../shared/openBanUserSheet';

export class BanUserPresenter extends Presenter<object> {
  readonly #circleId: Id;
  readonly #closePage: () => void;
  readonly people = new SearchedList((text, cursor) => withFailureSheet(searchOthers(text, cursor)));

  constructor(circleId: Id, closePage: () => void) {
    super({});
    this.#circleId = circleId;
    this.#closePage = closePage;
  }

  readonly ban = async (person: Person) => {
    // The result is "late" if the dialog was dismissed before the ban succeeded. Then the page stays open, because the
    // user may already be searching for someone else to ban.
    if ((await openBanUserSheet(this.#circleId, person)) === true) this.#closePage();
  };
}
