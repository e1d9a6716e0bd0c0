import type { ReactNode } from 'react';
import { GlitterAvatarEffect } from 'ombrel_ui_components/src/animations/GlitterAvatarEffect';
import { openPage } from '../../../../core/navigation/navigation';
import { openSheet, playOverlayEffect, showOverlayToast } from '../../../../core/overlays/overlays';
import { playGlitter } from '../../../../core/overlays/playGlitter';
import { UserStore } from '../../../../core/session/UserStore';
import { nextLogicalTime } from '../../../../core/state/OptimisticStore';
import { locate } from '../../../../dependency_injection/locator';
import { openMainPage } from '../../../app_shell/domain/openMainPage';
import { newRole } from '../../../circles/domain/circleRoles';
import { CircleStore } from '../../../circles/domain/CircleStore';
import { loadCircle } from '../../../circles/domain/loadCircles';
import { openCircleDetails } from '../../../circles/domain/openCircleDetails';
import { openElection } from '../../../elections/domain/openElection';
import { initialFlow } from '../../../onboarding/domain/onboardingFlow';
import { putPod } from '../../../pods/domain/PodStore';
import { PodAddedSheet } from '../../../pods/ui/picker/PodAddedSheet';
import { openConnectedAccounts } from '../../../profiles/domain/openConnectedAccounts';
import { openPrivateProfile } from '../../../profiles/domain/openPrivateProfile';
import { openUserProfile } from '../../../profiles/domain/openUserProfile';
import { AccountConnectedSheet } from '../../../profiles/ui/accounts/AccountConnectedSheet';
import { openUserStatistics } from '../../../profiles/ui/sheets/openUserStatistics';
import { openVibeCheck } from '../../../profiles/ui/sheets/openVibeCheck';
import { InAppNotificationBanner } from '../../../push_notifications/ui/shared/InAppNotificationBanner';
import { SeedsInfoOverlay } from '../../../seeds/ui/shared/SeedsInfoOverlay';
import { openSlice, openSliceCreation } from '../../../slices/domain/openSlice';
import { sampleCircleId, samplePod, sampleSlice, sampleUserId } from './samples';

const circleParams = { circleId: sampleCircleId };

/** Pages, sheets and effects of the whole app, with sample data. `showSample` shows a view on the index page itself. */
export const featureEntries: Record<string, (showSample: (view: ReactNode) => void) => unknown> = {
  'Main Page': openMainPage,
  Onboarding: () => openPage('Onboarding'),
  PrivateProfile: openPrivateProfile,
  'Discovery Explore': () => openPage('DiscoverExplore'),
  'Public Profile': () => openUserProfile(sampleUserId),
  'Photo Editor': () => openPage('ImagePick'),
  'Video Editor Sample': () => openPage('VideoEditorSample'),
  'Circle Settings': () => openPage('CircleSettings', circleParams),
  'In-App Notifications': () => showBanner('@ben likes your post'),
  'Sell seeds': () => openPage('SellSeeds'),
  'Circle election': () => openElection(sampleCircleId),
  'Show info seed dialog': (showSample) => showSample(<SeedsInfoOverlay onClose={() => showSample(null)} />),
  'Glitter bomb notification': () => {
    showBanner('@ben glitterbombed you ✨');
    void playGlitter();
    void playOverlayEffect(<GlitterAvatarEffect person={locate(UserStore).value.user} />);
  },
  'Circle details': () => openCircleDetails(sampleCircleId),
  'Create slice': () => openSliceCreation(sampleSlice.circleId),
  'Slice details': () => openSlice(sampleSlice),
  'Force Update Popup': () => openPage('ForcedUpdate'),
  'About Elections': () => openPage('ElectionsInfo'),
  'Create circle role': () => openPage('CircleRoleEditor', { ...circleParams, role: newRole }),
  'Link Discord': () => openPage('Discord', circleParams),
  'Pods Categories': () => openPage('PodsCategories'),
  'Preview pod': () => openPage('PodCirclePicker', { podId: putSamplePod(), tab: 'launch' }),
  'Pod enabled successfully': openPodAddedSheet,
  'Connect accounts': openConnectedAccounts,
  'Social account linked successfully': () =>
    openSheet<void>((close) => (
      <AccountConnectedSheet type="roblox" account={robloxAccount} onOpen={() => close()} />
    )),
  'Welcome page': () => openPage('Welcome'),
  'Roblox connect confirmation page': () => openPage('ConnectRoblox', { flow: initialFlow }),
  'Roblox connect form page': () => openPage('RobloxUsername'),
  'Open Profile Bottom Sheet': () => openUserStatistics(sampleUserId),
  'Open Profile Vibe Check': () =>
    openVibeCheck({ likes: 1240, dislikes: 35, commentsLikes: 410, commentsDislikes: 12 }),
};

/** Shows a notification banner for 5 seconds, or until the user taps it. */
function showBanner(message: string) {
  let close = () => {};
  const closed = new Promise<void>((resolve) => {
    close = resolve;
    setTimeout(resolve, 5000);
  });
  void showOverlayToast(<InAppNotificationBanner message={message} onTap={() => close()} />, closed);
}

const robloxAccount = {
  name: 'roblox_username',
  username: 'roblox_username',
  profileUrl: '',
  linkedDate: '14.06.2023',
};

const putSamplePod = () => putPod(samplePod, nextLogicalTime());

async function openPodAddedSheet() {
  await loadCircle(sampleCircleId);
  const circle = locate(CircleStore).get(sampleCircleId);
  if (!circle) return;
  await openSheet<true>((close) => <PodAddedSheet podId={putSamplePod()} circle={circle} onClose={close} />);
}
