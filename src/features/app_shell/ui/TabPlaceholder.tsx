import { StyleSheet, View } from 'react-native';
import { OmbrelButton } from 'ombrel_ui_components/src/buttons/OmbrelButton';
import { OmbrelText } from 'ombrel_ui_components/src/text/OmbrelText';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import { useStore } from '../../../core/state/useStore';
import { UserStore } from '../../../core/session/UserStore';
import { locate } from '../../../dependency_injection/locator';
import { useStrings } from '../../../localization/strings';
import { signOut } from '../../sign_in/domain/endSession';

/** Stands in the tab of notifications until it has a page. */
export function TabPlaceholder() {
  const { user } = useStore(locate(UserStore));
  const texts = useStrings();
  return (
    <View style={styles.page}>
      <OmbrelText variant="bold26" role="heading">
        {texts.navInbox}
      </OmbrelText>
      <OmbrelText variant="regular15" color={colors.grey[600]}>
        @{user.username}
      </OmbrelText>
      <View style={styles.action}>
        <OmbrelButton
          title={texts.signOut}
          style="outlined"
          contentColor={colors.red[500]}
          borderColor={colors.red[500]}
          borderWidth={1}
          onTap={() => void signOut()}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: {
    flex: 1,
    justifyContent: 'center',
    alignItems: 'center',
    gap: 8,
    backgroundColor: colors.grey[200],
  },
  action: { marginTop: 24 },
});
