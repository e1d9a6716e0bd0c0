import { tellBySheet } from '../../../../core/overlays/tellFailure';
import { Presenter } from '../../../../core/state/Presenter';
import { locate } from '../../../../dependency_injection/locator';
import { displayableRobloxFailure, linkRobloxUsername } from '../../../profiles/domain/linkRobloxUsername';
import { OnboardingCoordinator } from '../../domain/OnboardingCoordinator';

export class RobloxUsernamePresenter extends Presenter<{ username: string; isLinking: boolean }> {
  constructor() {
    super({ username: '', isLinking: false });
  }

  type = (username: string) => {
    // It can be changed again only after a week: what counts is what stands there.
    if (!this.viewModel.isLinking) this.emitIfNotClosed({ username });
  };

  finish = () => void locate(OnboardingCoordinator).answer('linkRobloxUsername');

  link = async () => {
    const { username, isLinking } = this.viewModel;
    if (!username || isLinking) return;
    this.emitIfNotClosed({ isLinking: true });
    if (!(await this.isWantedOnline())) return;
    const linked = await tellBySheet(linkRobloxUsername(username, 'onboarding'), displayableRobloxFailure);
    this.emitIfNotClosed({ isLinking: false });
    if ('value' in linked) this.finish();
  };
}
