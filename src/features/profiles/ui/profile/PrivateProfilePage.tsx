import { StyleSheet, View, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { InvertedSystemBarsStyle } from 'ombrel_ui_components/src/bars/SystemBarsStyle';
import { OmbrelRefreshable } from 'ombrel_ui_components/src/lists/OmbrelRefreshable';
import { HeaderIconButton, HeaderRefreshButton } from 'ombrel_ui_components/src/shrinking/ShrinkingTopBar';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import { usePageFocusEffect } from 'ombrel_ui_components/src/visibility/usePageFocusEffect';
import { useClosePage } from '../../../../core/navigation/navigation';
import { UserStore } from '../../../../core/session/UserStore';
import { usePresenter } from '../../../../core/state/usePresenter';
import { useStore } from '../../../../core/state/useStore';
import { locate } from '../../../../dependency_injection/locator';
import { useStrings } from '../../../../localization/strings';
import { openRobloxUsername } from '../accounts/openRobloxUsername';
import { CollapsingProfileHeader } from './CollapsingProfileHeader';
import { NotificationsBell } from './NotificationsBell';
import { PrivateProfilePresenter } from './PrivateProfilePresenter';
import { ProfileHeaderButtons } from './ProfileHeaderButtons';
import { ProfileLists } from './ProfileLists';
import { ProfileNumbers } from './ProfileNumbers';
import { ProfileTabBar } from './ProfileTabBar';

/** The signed-in user's own profile. */
export default function PrivateProfilePage() {
  const [{ selectedTab, ...numbers }, presenter] = usePresenter(PrivateProfilePresenter);
  const { user } = useStore(locate(UserStore));
  const { settingsLabel } = useStrings();
  const closePage = useClosePage();
  const { top } = useSafeAreaInsets();
  usePageFocusEffect(presenter.onPageFocus);
  const header = (style?: ViewStyle) => (
    <CollapsingProfileHeader
      user={user}
      onPersonTap={presenter.openStatistics}
      onBack={closePage}
      onNameTap={() => void presenter.copyUsername()}
      actions={
        <>
          <HeaderRefreshButton />
          <NotificationsBell onTap={presenter.openNotifications} />
          <HeaderIconButton
            label={settingsLabel}
            asset="assets/images/profile_options.webp"
            onTap={presenter.openSettings}
          />
        </>
      }
      stats={<ProfileNumbers userId={user.id} {...numbers} onFollowersTap={presenter.openFollowers} />}
      buttons={
        <ProfileHeaderButtons
          onEdit={presenter.edit}
          onShare={presenter.share}
          onRoblox={() => void openRobloxUsername()}
        />
      }
      tabBar={<ProfileTabBar presenter={presenter} selected={selectedTab} />}
      style={style}
    />
  );
  return (
    <InvertedSystemBarsStyle>
      <View style={styles.page}>
        <OmbrelRefreshable onRefresh={presenter.refresh} displacement={top} hasButtonInBar>
          <ProfileLists presenter={presenter} selected={selectedTab} header={header} />
        </OmbrelRefreshable>
      </View>
    </InvertedSystemBarsStyle>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: colors.grey[100] } });
