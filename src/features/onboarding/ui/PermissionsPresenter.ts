import { logTap } from '../../../core/analytics/events';
import { requestRuntimePermission } from '../../../core/device/permissions';
import { isAllowed } from '../../../core/device/runtimePermission';
import { withFailureSheet } from '../../../core/overlays/withFailureMessage';
import { Presenter } from '../../../core/state/Presenter';
import { locate } from '../../../dependency_injection/locator';
import { OnboardingCoordinator } from '../domain/OnboardingCoordinator';

interface PermissionsViewModel {
  readonly areNotificationsAllowed: boolean;
  /** True after any answer: the page only requires that the user was asked. */
  readonly wasAsked: boolean;
}

export class PermissionsPresenter extends Presenter<PermissionsViewModel> {
  #isAsking = false;

  constructor() {
    super({ areNotificationsAllowed: false, wasAsked: false });
  }

  askForNotifications = async () => {
    if (this.#isAsking || this.viewModel.wasAsked) return;
    this.#isAsking = true;
    logTap('onboarding_notifications_permission_button');
    const result = await withFailureSheet(requestRuntimePermission('notifications'));
    this.#isAsking = false;
    if ('value' in result)
      this.emitIfNotClosed({ areNotificationsAllowed: isAllowed(result.value), wasAsked: true });
  };

  goToNextStep = () => void locate(OnboardingCoordinator).completeStep('permissions');
}
