import { memo } from 'react';
import { StyleSheet } from 'react-native';
import { PlainView } from 'ombrel_ui_components/src/layout/PlainView';
import { OmbrelText } from 'ombrel_ui_components/src/text/OmbrelText';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import { useStrings } from '../../../../localization/strings';
import { useToday } from '../useToday';
import { dayLabel } from './dayLabel';
import { sentTimeWidth } from './SentTime';

/** Memoized: re-renders only at midnight. */
export const DayPill = memo(({ day }: { day: string }) => {
  const texts = useStrings();
  const today = useToday();
  return (
    <PlainView style={styles.row}>
      <PlainView style={styles.pill}>
        <OmbrelText variant="regular14" color={colors.grey[700]}>
          {dayLabel(new Date(day), today, texts)}
        </OmbrelText>
      </PlainView>
    </PlainView>
  );
});

const styles = StyleSheet.create({
  row: { alignItems: 'center', paddingVertical: 8, marginRight: sentTimeWidth },
  pill: { paddingHorizontal: 8, paddingVertical: 2, borderRadius: 100, backgroundColor: colors.grey[300] },
});
