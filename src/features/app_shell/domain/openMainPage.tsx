import { UserAgreementSheet } from 'ombrel_ui_components/src/onboarding/UserAgreementSheet';
import { openPrivacyPolicy, openTermsOfService } from '../../../core/legalLinks';
import { pagesAfterReload } from '../../../core/navigation/browserHistory';
import { isStarting, openPagesClearingStack } from '../../../core/navigation/navigation';
import { WaitingLink } from '../../../core/navigation/WaitingLink';
import { openSheet } from '../../../core/overlays/overlays';
import { preferences } from '../../../core/storage/preferences';
import { locate } from '../../../dependency_injection/locator';

/** The last step into the app, at its start and after every way to sign in. Who hasn't agreed to the terms yet does so first. */
export async function openMainPage() {
  if (!preferences.isSet('hasUserAgreedToTerms')) {
    const agrees = await openSheet<true>(
      (close) => (
        <UserAgreementSheet
          onTermsTap={openTermsOfService}
          onPrivacyTap={openPrivacyPolicy}
          onOkay={() => close(true)}
        />
      ),
      { dismissible: false },
    );
    // The app itself closes it when the session ends meanwhile, or this version turns out to be too old.
    if (!agrees) return;
    preferences.set('hasUserAgreedToTerms');
  }
  const pages = isStarting() ? pagesAfterReload() : undefined;
  // The address came as a link, too.
  if (pages) locate(WaitingLink).take();
  openPagesClearingStack({ name: 'Main' }, ...(pages ?? []));
}
