import { UserAgreementSheet } from 'ombrel_ui_components/src/onboarding/UserAgreementSheet';
import { openPrivacyPolicy, openTermsOfService } from '../../../core/legalLinks';
import { openPageClearingStack } from '../../../core/navigation/navigation';
import { openSheet } from '../../../core/overlays/overlays';
import { preferences } from '../../../core/storage/preferences';

/** The last step into the app, at its start and after every way to sign in. Who hasn't agreed to the terms yet does so first. */
export async function openMainPage() {
  if (!preferences.isSet('hasUserAgreedToTerms')) {
    await openSheet(
      (close) => (
        <UserAgreementSheet
          onTermsTap={openTermsOfService}
          onPrivacyTap={openPrivacyPolicy}
          onOkay={() => close()}
        />
      ),
      { dismissible: false },
    );
    preferences.set('hasUserAgreedToTerms');
  }
  openPageClearingStack('Main');
}
