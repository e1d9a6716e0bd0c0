import { StyleSheet } from 'react-native';
import { PlainView } from 'ombrel_ui_components/src/layout/PlainView';
import { OmbrelText } from 'ombrel_ui_components/src/text/OmbrelText';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import { useStrings } from '../../../../localization/strings';
import { timeOfDay } from '../../../../localization/timeOfDay';

/** Wide enough for the longest time, "오전 10:44". The times are hidden until the user pulls the list aside. */
export const sentTimeWidth = 76;

export function SentTime({ time }: { time: string }) {
  const texts = useStrings();
  const date = new Date(time);
  return (
    <PlainView style={styles.time}>
      {!Number.isNaN(date.getTime()) && (
        <OmbrelText variant="regular14" color={colors.grey[600]} numberOfLines={1}>
          {timeOfDay(date, texts)}
        </OmbrelText>
      )}
    </PlainView>
  );
}

const styles = StyleSheet.create({
  time: { width: sentTimeWidth, paddingLeft: 8, alignSelf: 'flex-end', paddingBottom: 4 },
});
