import { tellBySheet } from '../../../core/overlays/tellFailure';
import { Presenter } from '../../../core/state/Presenter';
import { locate } from '../../../dependency_injection/locator';
import { MySeeds } from '../domain/MySeeds';

export class SeedHoldingsPresenter extends Presenter<object> {
  readonly seeds = locate(MySeeds);

  constructor() {
    super({});
  }

  /** Others may have given some meanwhile. The first page is asked for by the list itself. */
  readonly cameToFront = () => {
    if (this.seeds.state.value.status !== 'notStarted') void this.seeds.refresh();
  };

  readonly loadMore = () => tellBySheet(this.seeds.loadMore());
}
