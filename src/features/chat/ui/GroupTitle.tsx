import { StyleSheet, View } from 'react-native';
import { OmbrelText } from 'ombrel_ui_components/src/text/OmbrelText';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import { useStrings } from '../../../localization/strings';
import type { Chat } from '../domain/chat';

/** The name and member count of a group, for app bars. */
export function GroupTitle({ chat: { name, participantsCount } }: { chat: Chat }) {
  const { membersCount } = useStrings();
  return (
    <View style={styles.title}>
      <OmbrelText variant="medium18" role="heading" numberOfLines={1}>
        {name}
      </OmbrelText>
      <OmbrelText variant="regular14" color={colors.grey[600]} numberOfLines={1}>
        {membersCount(participantsCount)}
      </OmbrelText>
    </View>
  );
}

const styles = StyleSheet.create({ title: { alignItems: 'center', maxWidth: '100%' } });
