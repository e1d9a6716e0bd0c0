import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { PersonAvatar } from 'ombrel_ui_components/src/avatars/PersonAvatar';
import { OmbrelIconButton } from 'ombrel_ui_components/src/buttons/OmbrelIconButton';
import { RefreshButton } from 'ombrel_ui_components/src/lists/RefreshButton';
import { OmbrelText } from 'ombrel_ui_components/src/text/OmbrelText';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import { UserStore } from '../../../core/session/UserStore';
import { useStore } from '../../../core/state/useStore';
import { locate } from '../../../dependency_injection/locator';
import { useStrings } from '../../../localization/strings';
import { openSideMenu } from '../../app_shell/domain/openSideMenu';
import { openPrivateProfile } from '../../profiles/domain/openPrivateProfile';

export const homeHeaderHeight = 50;

/** Drawn above the home feed, and before it in the focus order. */
export function HomeHeader() {
  const { user } = useStore(locate(UserStore));
  const { menuLabel, productName } = useStrings();
  const { top } = useSafeAreaInsets();
  return (
    <View style={[styles.header, { top }]}>
      <OmbrelIconButton
        label={menuLabel}
        style="minimal"
        asset="assets/images/side_menu_icon.webp"
        iconColor={colors.blueGrey[800]}
        iconSize={28}
        onTap={openSideMenu}
      />
      <OmbrelText variant="medium18" role="heading" style={styles.title}>
        {productName}
      </OmbrelText>
      <RefreshButton />
      <PersonAvatar
        person={user}
        size={28}
        contentFit="cover"
        label={`@${user.username}`}
        onTap={() => void openPrivateProfile()}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  header: {
    position: 'absolute',
    zIndex: 1,
    left: 16,
    right: 16,
    height: homeHeaderHeight,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    pointerEvents: 'box-none',
  },
  title: { flex: 1, pointerEvents: 'none' },
});
