import { StyleSheet, View } from 'react-native';
import { OmbrelText } from 'ombrel_ui_components/src/text/OmbrelText';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import { useStrings } from '../../../../localization/strings';
import { dayLabel } from './dayLabel';
import { sentTimeWidth } from './SentTime';
import { useToday } from './useToday';

export function DayPill({ day }: { day: Date }) {
  const texts = useStrings();
  const today = useToday();
  return (
    <View style={styles.row}>
      <View style={styles.pill}>
        <OmbrelText variant="regular14" color={colors.grey[700]}>
          {dayLabel(day, today, texts)}
        </OmbrelText>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { alignItems: 'center', paddingVertical: 8, marginRight: sentTimeWidth },
  pill: { paddingHorizontal: 8, paddingVertical: 2, borderRadius: 100, backgroundColor: colors.grey[300] },
});
