import { StyleSheet, View } from 'react-native';
import { OmbrelText } from 'ombrel_ui_components/src/text/OmbrelText';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import { useStore } from '../../../core/state/useStore';
import { UserStore } from '../../../core/session/UserStore';
import { locate } from '../../../dependency_injection/locator';
import { useStrings } from '../../../localization/strings';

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
});
