import { UserAgreementSheet } from 'ombrel_ui_components/src/onboarding/UserAgreementSheet';
import { openPrivacyPolicy, openTermsOfService } from '../../../core/legalLinks';
import { pagesAfterReload } from '../../../core/navigation/browserHistory';
import { isStarting, openPagesClearingStack } from '../../../core/navigation/navigation';
import { PendingLink } from '../../../core/navigation/PendingLink';
import { openSheet } from '../../../core/overlays/overlays';
import { preferences } from '../../../core/storage/preferences';
import { locate } from '../../../dependency_injection/locator';

/** Opens the main page, at the app start and after every sign-in. First asks for a missing agreement to the terms. */
export async function openMainPage() {
  if (!preferences.isSet('hasUserAgreedToTerms')) {
    const hasAgreed = await openSheet<true>(
      (close) => (
        <UserAgreementSheet
          onTermsTap={openTermsOfService}
          onPrivacyTap={openPrivacyPolicy}
          onOkay={() => close(true)}
        />
      ),
      { dismissible: false },
    );
    // The app closes the sheet if the session ends or this version is too old.
    if (!hasAgreed) return;
    preferences.set('hasUserAgreedToTerms');
  }
  const pages = isStarting() ? pagesAfterReload() : undefined;
  // The app also received the reloaded address as a link. Don't open it twice.
  if (pages) locate(PendingLink).take();
  openPagesClearingStack({ name: 'Main' }, ...(pages ?? []));
}
