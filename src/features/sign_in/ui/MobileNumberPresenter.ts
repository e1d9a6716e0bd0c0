import { logTap } from '../../../core/analytics/events';
import { NoFirebaseAuth } from '../../../core/device/NoFirebaseAuth';
import { makeDisplayableFailure } from '../../../core/displayableFailure';
import { showFailureSheet } from '../../../core/overlays/overlays';
import { UserStore } from '../../../core/session/UserStore';
import { Presenter } from '../../../core/state/Presenter';
import { locate } from '../../../dependency_injection/locator';
import { OnboardingCoordinator } from '../../onboarding/domain/OnboardingCoordinator';
import type { CountryDialCode } from '../domain/countryDialCodes';
import {
  isPhoneNumberValid,
  PhoneVerificationStore,
  type TypedNumber,
} from '../domain/PhoneVerificationStore';
import { requestPhoneCode } from '../domain/requestPhoneCode';
import { parsePhoneNumberInput } from '../domain/parsePhoneNumberInput';

interface MobileNumberViewModel {
  readonly country: CountryDialCode;
  readonly phoneNumber: string;
  readonly isValid: boolean;
  readonly isSending: boolean;
}

export class MobileNumberPresenter extends Presenter<MobileNumberViewModel> {
  readonly #verification = locate(PhoneVerificationStore);

  constructor() {
    const { country, phoneNumber } = locate(PhoneVerificationStore).value;
    super({ country, phoneNumber, isValid: isPhoneNumberValid({ country, phoneNumber }), isSending: false });
  }

  readonly #coordinator = locate(OnboardingCoordinator);
  readonly flowType = this.#coordinator.flowType;
  /** Users who are signed in, or authenticated with Apple or Google, don't need a phone number. */
  readonly canSkip =
    locate(UserStore).isSignedIn || this.#coordinator.form.authentication?.authenticatedOn === 'methods';
  skip = () => void this.#coordinator.skipPhone();
  restartAsSignIn = () => void this.#coordinator.restartAsSignIn();

  changeNumber = (typed: string) => this.#change(parsePhoneNumberInput(typed, this.viewModel.country));
  changeCountry = (country: CountryDialCode) =>
    this.#change({ country, phoneNumber: this.viewModel.phoneNumber });

  sendCode = async () => {
    const { isValid, isSending } = this.viewModel;
    if (!isValid || isSending) return;
    logTap('onboarding_phone_continue_button');
    this.emitIfNotClosed({ isSending: true });
    const result = await requestPhoneCode();
    this.emitIfNotClosed({ isSending: false });
    if (this.isClosed) return;
    if (!('failure' in result)) return void this.#coordinator.completeStep('phone');
    const { cause } = result.failure;
    void showFailureSheet(
      cause instanceof NoFirebaseAuth ? makeDisplayableFailure(cause.message) : undefined,
    );
  };

  #change(number: TypedNumber) {
    // Ignore changes while the code is being sent: the next page must show the number that receives it.
    if (this.viewModel.isSending) return;
    this.#verification.setNumber(number);
    this.emitIfNotClosed({ ...number, isValid: isPhoneNumberValid(number) });
  }
}
