/*
 * Holds which features are on: the defaults below, overlaid with the flags that a developer has
 * switched on this device. Reads go through the store, so that views can subscribe to changes. A
 * switch is saved in the debug settings first and reaches the store only if that worked. Release
 * builds refuse to save, so their flags keep the defaults.
 */
import { locate } from '../../dependency_injection/locator';
import { debugSettings } from '../environment/debugSettings';
import { ObservableStore } from '../state/ObservableStore';

/** All feature flags and their defaults. */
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

/**
 * Derived from the keys of `defaults`, so adding an entry there is enough to declare a flag, and a
 * misspelled name fails type checking.
 */
export type FeatureFlag = keyof typeof defaults;

type Flags = Readonly<Record<FeatureFlag, boolean>>;

/** Use it only through `useFeature`, `isFeatureEnabled` and `switchFeature`. */
export class FeatureFlagsStore extends ObservableStore<Flags> {
  static readonly outlivesSession = true;
  /**
   * The later spread wins: with `{ slicesEnabled: true }` stored, slices are on and the other
   * flags keep their defaults. The settings are read only at construction, so later changes have
   * to be applied through `change`.
   */
  constructor() {
    super({ ...defaults, ...debugSettings.value.switchedFeatures });
  }
}

/** Returns whether a feature is on. Don't store the result: flags can change. Views use `useFeature`. */
export const isFeatureEnabled = (flag: FeatureFlag) => locate(FeatureFlagsStore).value[flag];

/** Turns a feature on or off on this device. The change survives an app restart. */
export function switchFeature(flag: FeatureFlag, isOn: boolean) {
  // `set` replaces the whole record, so the earlier switches are copied into it. With `{
  // slicesEnabled: true }` stored, turning `customRoles` off saves both entries; without the copy,
  // slices would return to the default at the next start.
  const { switchedFeatures } = debugSettings.value;
  const result = debugSettings.set('switchedFeatures', { ...switchedFeatures, [flag]: isOn });
  // Success carries the value `undefined`, so the test is for the key and not for a truthy value.
  if ('value' in result) locate(FeatureFlagsStore).change({ [flag]: isOn });
  return result;
}
