import { locate } from '../../dependency_injection/locator';
import { debugSettings } from '../environment/debugSettings';
import { ObservableStore } from '../state/ObservableStore';

/** Each switchable feature, and whether it is on when the app starts. */
const defaults = {
  collectionsEnabled: true,
  tempBanEnabled: false,
  royaltyTabEnabled: false,
  areSeedsEnabled: false,
  seedsProfileCircleEnabled: true,
  sendCirclePushEnabled: false,
  chatInputElectricEnabled: false,
  chatInputAttachmentEnabled: true,
  chatSettingOnlineUsersEnabled: false,
  savedPostsEnabled: true,
  commentAttachmentEnabled: false,
  commentInstantCommandsEnabled: false,
  attachSoundsToPostsEnabled: false,
  searchBlacklistWordsEnabled: true,
  followButtonOnDiscoverPageResultsEnabled: true,
  linkPostCreationEnabled: true,
  imagePostCreationEnabled: true,
  videoPostCreationEnabled: true,
  pollPostCreationEnabled: true,
  textPostCreationEnabled: true,
  postOverlayCommentsEnabled: false,
  nativeMediaPickerInPostCreationEnabled: true,
  slicesEnabled: false,
  showPostRemovedBottomSheet: false,
  manageRolesEnabled: true,
  isCirclePrivacyDiscoverableEnabled: false,
  isMuteCircleEnabled: false,
  showLanguageSearchBar: false,
  isFirebasePhoneAuthEnabled: true,
  useDesktopUiOnDesktop: false,
  signInWithAppleEnabled: true,
  circleDeleteMultipleMessagesEnabled: false,
  isLanguageSettingsEnabled: true,
  phoneContactsSharingEnable: true,
  mentionsPollPostCreationEnabled: false,
  showCirclePostSorting: true,
  signInWithGoogleEnabled: true,
  mentionUserInChatEnabled: false,
  areTrendingPostsEnabled: false,
  areTrendingPodsEnabled: false,
  enableElectionCircularGraph: false,
  circlesSeeMoreEnabled: false,
  searchReportsEnabled: false,
  filterReportsEnabled: true,
  customRoles: true,
  circleConfig: true,
  attachmentNativePicker: false,
  enableEectionCountDownWidget: false,
  signInWithDiscordEnabled: true,
  seedsTutorialAfterCircleCreation: false,
};

export type FeatureFlag = keyof typeof defaults;

type Flags = Readonly<Record<FeatureFlag, boolean>>;

/** Only `useFeature`, `isFeatureEnabled` and `switchFeature` know it. */
export class FeatureFlagsStore extends ObservableStore<Flags> {
  static readonly outlivesSession = true;
  constructor() {
    super({ ...defaults, ...debugSettings.value.switchedFeatures });
  }
}

/** Whether a feature is switched on, for all but views. Ask each time: it can be switched while the app runs. */
export const isFeatureEnabled = (flag: FeatureFlag) => locate(FeatureFlagsStore).value[flag];

/** Switches a feature on this device, for later starts too. */
export function switchFeature(flag: FeatureFlag, isOn: boolean) {
  const { switchedFeatures } = debugSettings.value;
  const changed = debugSettings.set('switchedFeatures', { ...switchedFeatures, [flag]: isOn });
  if ('value' in changed) locate(FeatureFlagsStore).change({ [flag]: isOn });
  return changed;
}
