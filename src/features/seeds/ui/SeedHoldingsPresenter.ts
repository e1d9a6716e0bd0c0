import { withFailureSheet } from '../../../core/overlays/withFailureMessage';
import { Presenter } from '../../../core/state/Presenter';
import { locate } from '../../../dependency_injection/locator';
import { MySeeds } from '../domain/MySeeds';

export class SeedHoldingsPresenter extends Presenter<object> {
  readonly seeds = locate(MySeeds);

  constructor() {
    super({});
  }

  /** Reloads the list, because the user may have received seeds. The list itself loads the first page. */
  readonly onPageFocus = () => {
    if (this.seeds.state.value.status !== 'notStarted') void this.seeds.refresh();
  };

  readonly loadMore = () => withFailureSheet(this.seeds.loadMore());
}
