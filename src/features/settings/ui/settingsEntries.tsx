import { logTap } from '../../../core/analytics/events';
import { isFeatureEnabled } from '../../../core/feature_flags/featureFlags';
import { openPrivacyPolicy, openTermsOfService } from '../../../core/legalLinks';
import { openPage } from '../../../core/navigation/navigation';
import { openSheet } from '../../../core/overlays/overlays';
import { shareOrCopy } from '../../../core/overlays/shareOrCopy';
import { UserStore } from '../../../core/session/UserStore';
import { locate } from '../../../dependency_injection/locator';
import type { Strings } from '../../../localization/textTable';
import { openProblemReport } from '../../reports/domain/openReport';
import { openSeeds } from '../../seeds/domain/openSeeds';
import { InviteContactsSheet } from './invite/InviteContactsSheet';

interface SettingsEntry {
  readonly emoji: string;
  readonly title: string;
  readonly open: () => void;
}

const shareLink = () => locate(UserStore).value.user.shareLink;

/** Returns a function that reports the tap to the analytics and calls `open`. */
const withTapLog = (target: string, open: () => unknown) => () => {
  logTap(target);
  open();
};

function invite() {
  if (!isFeatureEnabled('phoneContactsSharingEnable')) return void shareOrCopy(shareLink());
  void openSheet((close) => <InviteContactsSheet shareLink={shareLink()} onClose={() => close()} />);
}

/** The rows of the settings page, in order. */
export const settingsEntries = (texts: Strings): readonly SettingsEntry[] => [
  {
    emoji: '⛔️',
    title: texts.blockedList,
    open: withTapLog('settings_blocked_list_tap', () => openPage('BlockedUsers')),
  },
  {
    emoji: '📚',
    title: texts.communityGuidelinesLabel,
    open: () => void openPage('CommunityGuidelines'),
  },
  { emoji: '👥', title: texts.inviteFriends, open: invite },
  { emoji: '✅', title: texts.aboutLabel, open: () => void openPage('About') },
  {
    emoji: '⚙️',
    title: texts.notificationSettings,
    open: withTapLog('settings_notifications_tap', () => openPage('NotificationSettings')),
  },
  {
    emoji: '🔒',
    title: texts.privacySettingsLabel,
    open: withTapLog('settings_privacy_tap', () => openPage('PrivacySettings')),
  },
  {
    emoji: '🔗',
    title: texts.shareProfile,
    open: withTapLog('settings_share_profile_tap', () => shareOrCopy(shareLink())),
  },
  { emoji: '❗️', title: texts.reportAProblem, open: () => void openProblemReport() },
  { emoji: '📜', title: texts.termsAndConditions, open: openTermsOfService },
  { emoji: '🛡️', title: texts.privacyPolicy, open: openPrivacyPolicy },
  { emoji: '🌱', title: texts.seeds, open: () => void openSeeds() },
];
