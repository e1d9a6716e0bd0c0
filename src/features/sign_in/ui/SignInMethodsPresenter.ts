import type { SignInMethod } from 'ombrel_ui_components/src/onboarding/SignInMethodList';
import { logLogin, logTap } from '../../../core/analytics/events';
import { NoFirebaseAuth } from '../../../core/device/NoFirebaseAuth';
import { makeDisplayableFailure } from '../../../core/displayableFailure';
import { EnvironmentConfigProvider } from '../../../core/environment/EnvironmentConfigProvider';
import { showFailureSheet } from '../../../core/overlays/overlays';
import { Presenter } from '../../../core/state/Presenter';
import { locate } from '../../../dependency_injection/locator';
import { OnboardingCoordinator } from '../../onboarding/domain/OnboardingCoordinator';
import type { OnboardingFlowType } from '../../onboarding/domain/onboardingFlow';
import { logInWithAppleOrGoogle, logInWithDiscord } from '../domain/logInWithService';
import { SignInAttempt } from '../domain/SignInAttempt';

interface SignInMethodsViewModel {
  readonly flowType: OnboardingFlowType;
  readonly hasAgreed: boolean;
  /** The user chose a method without agreeing to the terms. */
  readonly isAgreementMissing: boolean;
  /** A sign-in with another service is in progress. */
  readonly isSigningIn: boolean;
}

export class SignInMethodsPresenter extends Presenter<SignInMethodsViewModel> {
  readonly #coordinator = locate(OnboardingCoordinator);

  constructor() {
    const { flowType } = locate(OnboardingCoordinator);
    super({ flowType, hasAgreed: false, isAgreementMissing: false, isSigningIn: false });
  }

  override start() {
    // Load the addresses of the services in advance: browsers allow a new window only right after a tap.
    locate(EnvironmentConfigProvider)
      .getEnvironmentConfig()
      .catch(() => {});
    this.onClose(() => locate(SignInAttempt).close());
  }

  agree = (hasAgreed: boolean) => this.emitIfNotClosed({ hasAgreed, isAgreementMissing: false });

  choose = (method: SignInMethod) => {
    if (!this.viewModel.hasAgreed) return this.emitIfNotClosed({ isAgreementMissing: true });
    if (method === 'phone') logTap('onboarding_phone_continue_button');
    else if (method !== 'username') logTap(`onboarding_sign_up_${method}`);
    if (method === 'phone' || method === 'username') {
      // Choosing another method aborts the previous attempt.
      locate(SignInAttempt).close();
      return void this.#coordinator.completeStep('methods', {
        isByUsername: method === 'username',
        authentication: undefined,
      });
    }
    void this.#signInWithService(method);
  };

  async #signInWithService(method: 'apple' | 'google' | 'discord') {
    if (this.viewModel.isSigningIn) return;
    this.emitIfNotClosed({ isSigningIn: true });
    const result = await (method === 'discord' ? logInWithDiscord() : logInWithAppleOrGoogle(method));
    this.emitIfNotClosed({ isSigningIn: false });
    if (!('failure' in result)) {
      logLogin(method, 'success');
      const account = result.value;
      return account?.isNew
        ? this.#coordinator.continueAsNewUser('methods', account.user)
        : this.#coordinator.continueAsMember('methods', {
            isDiscord: method === 'discord',
            user: account?.user,
          });
    }
    const { type, cause } = result.failure;
    if (type === 'aborted') return;
    logLogin(method, 'failure');
    if (type === 'canceled' || this.isClosed) return;
    await showFailureSheet(
      cause instanceof NoFirebaseAuth ? makeDisplayableFailure(cause.message) : undefined,
    );
  }

  switchToSignIn = () => {
    logTap('onboarding_login_button');
    this.#coordinator.switchToSignIn();
    this.emitIfNotClosed({ flowType: 'signIn' });
  };
}
