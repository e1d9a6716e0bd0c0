import { logTap } from '../../../core/analytics/events';
import { openPrivacyPolicy, openTermsOfService } from '../../../core/legalLinks';
import { shareOrCopy } from '../../../core/overlays/shareOrCopy';
import { UserStore } from '../../../core/session/UserStore';
import { locate } from '../../../dependency_injection/locator';
import type { Strings } from '../../../localization/textTable';
import { openProblemReport } from '../../reports/domain/openReport';

interface SettingsEntry {
  readonly emoji: string;
  readonly title: string;
  readonly open: () => void;
}

/** What the settings lead to, in the order of the page. */
export const settingsEntries = (texts: Strings): readonly SettingsEntry[] => [
  {
    emoji: '🔗',
    title: texts.shareProfile,
    open: () => {
      logTap('settings_share_profile_tap');
      void shareOrCopy(locate(UserStore).value.user.shareLink);
    },
  },
  { emoji: '❗️', title: texts.reportAProblem, open: () => void openProblemReport() },
  { emoji: '📜', title: texts.termsAndConditions, open: openTermsOfService },
  { emoji: '🛡️', title: texts.privacyPolicy, open: openPrivacyPolicy },
];
