import { withFailureSheet } from '../../../../core/overlays/withFailureMessage';
import { Presenter } from '../../../../core/state/Presenter';
import { locate } from '../../../../dependency_injection/locator';
import { displayableRobloxFailure, linkRobloxUsername } from '../../../profiles/domain/linkRobloxUsername';
import { OnboardingCoordinator } from '../../domain/OnboardingCoordinator';

export class RobloxUsernamePresenter extends Presenter<{ username: string; isLinking: boolean }> {
  constructor() {
    super({ username: '', isLinking: false });
  }

  changeUsername = (username: string) => {
    // The field must show the username being linked, which can't be changed for a week.
    if (!this.viewModel.isLinking) this.emitIfNotClosed({ username });
  };

  finish = () => void locate(OnboardingCoordinator).completeStep('linkRobloxUsername');

  link = async () => {
    const { username, isLinking } = this.viewModel;
    if (isLinking) return;
    this.emitIfNotClosed({ isLinking: true });
    if (!(await this.waitUntilOnline())) return;
    const result = await withFailureSheet(
      linkRobloxUsername(username, 'onboarding'),
      displayableRobloxFailure,
    );
    this.emitIfNotClosed({ isLinking: false });
    if ('value' in result) this.finish();
  };
}
