import { openLink } from '../../../../core/device/openLink';
import { EnvironmentConfigProvider } from '../../../../core/environment/EnvironmentConfigProvider';
import { webSiteUrl } from '../../../../core/environment/hosts';
import { logError } from '../../../../core/logging/logger';
import { openPage } from '../../../../core/navigation/navigation';
import { Presenter } from '../../../../core/state/Presenter';
import { locate } from '../../../../dependency_injection/locator';

/** `feedbackForm` is empty until loaded, and if there is none. */
export class AboutPresenter extends Presenter<{ readonly feedbackForm: string }> {
  constructor() {
    super({ feedbackForm: '' });
  }

  override start() {
    void this.#loadFeedbackForm();
  }

  readonly openCommunityGuidelines = () => void openPage('CommunityGuidelines');

  readonly openFeedbackForm = () => openLink(this.viewModel.feedbackForm);

  readonly openAboutLink = (link: string) =>
    link === 'feedback' ? this.openFeedbackForm() : this.openCommunityGuidelines();

  async #loadFeedbackForm() {
    try {
      const { feedbackFormUrl } = await locate(EnvironmentConfigProvider).getEnvironmentConfig();
      if (feedbackFormUrl) this.emitIfNotClosed({ feedbackForm: new URL(feedbackFormUrl, webSiteUrl).href });
    } catch (error) {
      logError(error, 'reading the address of the feedback form');
    }
  }
}
