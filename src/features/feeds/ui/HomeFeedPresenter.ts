import { tellByToast } from '../../../core/overlays/tellFailure';
import { Presenter } from '../../../core/state/Presenter';
import { locate } from '../../../dependency_injection/locator';
import { HomeFeed } from '../domain/HomeFeed';

export class HomeFeedPresenter extends Presenter<{ readonly isRefreshing: boolean }> {
  readonly feed = locate(HomeFeed);

  constructor() {
    super({ isRefreshing: false });
  }

  override start() {
    this.untilClosed(this.feed.open());
  }

  /** Each answer brings other posts: those of one that is overtaken would never be seen. */
  readonly refresh = async () => {
    if (this.viewModel.isRefreshing) return;
    this.emitIfNotClosed({ isRefreshing: true });
    await tellByToast(this.feed.refresh());
    this.emitIfNotClosed({ isRefreshing: false });
  };

  /** The tab leads back to the first post, and from there to new ones. */
  readonly tapTab = () => {
    if (this.feed.inView.value > 0) this.feed.show(0);
    else void this.refresh();
  };
}
