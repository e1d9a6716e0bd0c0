import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { OmbrelAvatar } from 'ombrel_ui_components/src/avatars/OmbrelAvatar';
import { OmbrelImageButton } from 'ombrel_ui_components/src/buttons/OmbrelImageButton';
import { trackAnalyticsEvent } from '../../../core/analytics/events';
import { UserStore } from '../../../core/session/UserStore';
import { useStore } from '../../../core/state/useStore';
import { locate } from '../../../dependency_injection/locator';
import { useStrings } from '../../../localization/strings';
import { SideMenuStore } from '../../app_shell/domain/SideMenuStore';

export const homeHeaderHeight = 50;

/** Lies over the home feed. */
export function HomeHeader() {
  const { user } = useStore(locate(UserStore));
  const { menuLabel } = useStrings();
  const { top } = useSafeAreaInsets();
  return (
    <View style={[styles.header, { top }]}>
      <OmbrelImageButton label={menuLabel} asset="assets/images/side_menu_icon.webp" onTap={openSideMenu} />
      <OmbrelAvatar image={user.profileImage} size={32} />
    </View>
  );
}

function openSideMenu() {
  trackAnalyticsEvent('Button Clicked', {
    button_name: 'open_hamburger_menu_from_feed',
    page_name: 'feed_home',
  });
  locate(SideMenuStore).publish(true);
}

const styles = StyleSheet.create({
  header: {
    position: 'absolute',
    left: 4,
    right: 16,
    height: homeHeaderHeight,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    pointerEvents: 'box-none',
  },
});
