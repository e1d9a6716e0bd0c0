import { SearchedList } from '../../../../core/SearchedList';
import { Presenter } from '../../../../core/state/Presenter';
import { searchOthers } from '../../../profiles/domain/searchUsers';

export class UserPickerPresenter extends Presenter<{ readonly search: string }> {
  /** The list itself offers to try again. */
  readonly people = new SearchedList(searchOthers);

  constructor() {
    super({ search: '' });
  }

  override start() {
    this.untilClosed(this.people.stopTyping);
  }

  readonly search = (search: string) => {
    this.emitIfNotClosed({ search });
    this.people.search(search);
  };
}
