import { StyleSheet, View, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { OmbrelAppBar } from 'ombrel_ui_components/src/bars/OmbrelAppBar';
import { InvertedSystemBarsStyle } from 'ombrel_ui_components/src/bars/SystemBarsStyle';
import { readingColumn } from 'ombrel_ui_components/src/layout/readingColumn';
import { OmbrelRefreshable } from 'ombrel_ui_components/src/lists/OmbrelRefreshable';
import { RefreshableScrollView } from 'ombrel_ui_components/src/lists/RefreshableScrollView';
import { OmbrelInfoPanel } from 'ombrel_ui_components/src/notices/OmbrelInfoPanel';
import { ShrinkOnScroll } from 'ombrel_ui_components/src/shrinking/ShrinkingHeader';
import { HeaderIconButton, HeaderRefreshButton } from 'ombrel_ui_components/src/shrinking/ShrinkingTopBar';
import { CenteredLoader } from 'ombrel_ui_components/src/notices/CenteredLoader';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import { usePageFocusEffect } from 'ombrel_ui_components/src/visibility/usePageFocusEffect';
import { useClosePage } from '../../../../core/navigation/navigation';
import { NameLookupPage } from '../../../../core/navigation/NameLookupPage';
import type { Id } from '../../../../core/paging';
import { usePresenter } from '../../../../core/state/usePresenter';
import { useStrings } from '../../../../localization/strings';
import { getUserIdByName } from '../../domain/loadUser';
import { profilePageOf } from '../../domain/profilePageOf';
import { useFollowableUser } from '../../domain/PeopleStore';
import { ProfileActionRow } from '../shared/ProfileActionRow';
import { CollapsingProfileHeader } from './CollapsingProfileHeader';
import { ProfileLists } from './ProfileLists';
import { ProfileNumbers } from './ProfileNumbers';
import { ProfileTabBar } from './ProfileTabBar';
import { PublicProfilePresenter } from './PublicProfilePresenter';

export default function PublicProfilePage({ userId, username = '' }: { userId: Id; username?: string }) {
  const { userNotFound } = useStrings();
  if (userId) return <Profile userId={userId} />;
  return (
    <NameLookupPage
      name={`@${username}`}
      find={() => getUserIdByName(username)}
      notFoundMessage={userNotFound}
      pageOf={profilePageOf}
    />
  );
}

function Profile({ userId }: { userId: Id }) {
  const [{ selectedTab, ...numbers }, presenter] = usePresenter(
    PublicProfilePresenter,
    userId,
    useClosePage(),
  );
  const person = useFollowableUser(userId);
  const { top } = useSafeAreaInsets();
  const { moreOptionsLabel } = useStrings();
  usePageFocusEffect(presenter.onPageFocus);
  if (!person) return <LoadingProfile />;
  const header = (style?: ViewStyle) => (
    <CollapsingProfileHeader
      user={person.user}
      onPersonTap={presenter.openStatistics}
      onBack={presenter.closePage}
      actions={
        <>
          <HeaderRefreshButton />
          <HeaderIconButton
            label={moreOptionsLabel}
            asset="assets/images/profile_options.webp"
            onTap={presenter.showOptions}
          />
        </>
      }
      stats={<ProfileNumbers userId={userId} {...numbers} onFollowersTap={presenter.openFollowers} />}
      buttons={<ProfileActionRow userId={userId} onShare={() => void presenter.share()} />}
      tabBar={!person.isBlocked && <ProfileTabBar presenter={presenter} selected={selectedTab} />}
      style={style}
    />
  );
  return (
    <InvertedSystemBarsStyle>
      <View style={styles.page}>
        <OmbrelRefreshable onRefresh={presenter.refresh} displacement={top} hasButtonInBar>
          {person.isBlocked ? (
            <View style={styles.column}>
              <ShrinkOnScroll>
                <RefreshableScrollView>
                  {header()}
                  <BlockedProfileNotice />
                </RefreshableScrollView>
              </ShrinkOnScroll>
            </View>
          ) : (
            <ProfileLists presenter={presenter} selected={selectedTab} header={header} />
          )}
        </OmbrelRefreshable>
      </View>
    </InvertedSystemBarsStyle>
  );
}

/** Shown until the user is loaded. */
function LoadingProfile() {
  return (
    <View style={styles.page}>
      <OmbrelAppBar />
      <CenteredLoader />
    </View>
  );
}

function BlockedProfileNotice() {
  const { blocked, nothingToShow } = useStrings();
  return <OmbrelInfoPanel image="⛔️" title={blocked} description={nothingToShow} />;
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.grey[100] },
  column: { ...readingColumn, flex: 1 },
});
