import { locate } from '../../dependency_injection/locator';
import { failureOf } from '../failure';
import { asObject, parseJson } from '../json';
import { logError } from '../logging/logger';
import { failed, success, type Result } from '../result';
import { ObservableStore } from '../state/ObservableStore';
import { sharedStorage } from '../storage/deviceStorage';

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

const key = 'switchedFeatures';

/** Only `useFeature`, `isFeatureEnabled` and `switchFeature` know it. */
export class FeatureFlagsStore extends ObservableStore<Flags> {
  static readonly outlivesSession = true;
  constructor() {
    super({ ...defaults, ...readSwitched() });
  }
}

/** Whether a feature is switched on, for all but views. Ask each time: it can be switched while the app runs. */
export const isFeatureEnabled = (flag: FeatureFlag) => locate(FeatureFlagsStore).value[flag];

const changeFailure = failureOf('ChangeFeatureFlagsFailure');

/** Switches a feature on this device, for later starts too. */
export function switchFeature(
  flag: FeatureFlag,
  isOn: boolean,
): Result<ReturnType<typeof changeFailure>, void> {
  try {
    sharedStorage.setItem(key, JSON.stringify({ ...readSwitched(), [flag]: isOn }));
  } catch (error) {
    logError(error, 'keeping a switched feature');
    return failed(changeFailure(error));
  }
  const store = locate(FeatureFlagsStore);
  store.publish({ ...store.value, [flag]: isOn });
  return success(undefined);
}

/** Only what somebody has switched is kept: a new version may have other defaults. */
function readSwitched(): Partial<Flags> {
  try {
    const kept = Object.entries(asObject(parseJson(sharedStorage.getItem(key) ?? '{}')));
    return Object.fromEntries(kept.filter(([flag, isOn]) => flag in defaults && typeof isOn === 'boolean'));
  } catch (error) {
    logError(error, 'reading the switched features');
    return {};
  }
}
