import { StyleSheet, View } from 'react-native';
import { OmbrelOptionWheel } from 'ombrel_ui_components/src/inputs/OmbrelOptionWheel';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import { useStrings } from '../../../../localization/strings';
import { lastDayOfMonth } from '../../domain/birthDate';

const yearCount = 100;

type Props = {
  /** Any day of the selected month. */
  value: Date;
  /** The wheel with the years ends with the year of this date. */
  latest: Date;
  onChanged: (lastDay: Date) => void;
  /** Called when a wheel starts or stops turning. */
  onTurning: (isTurning: boolean) => void;
};

export function MonthYearPicker({ value, latest, onChanged, onTurning }: Props) {
  const texts = useStrings();
  const months = [
    texts.monthJanuary,
    texts.monthFebruary,
    texts.monthMarch,
    texts.monthApril,
    texts.monthMay,
    texts.monthJune,
    texts.monthJuly,
    texts.monthAugust,
    texts.monthSeptember,
    texts.monthOctober,
    texts.monthNovember,
    texts.monthDecember,
  ].map((label, month) => ({ id: String(month), label }));
  const years = Array.from({ length: yearCount }, (_, index) => {
    const year = String(latest.getFullYear() - yearCount + 1 + index);
    return { id: year, label: year };
  });
  const [year, month] = [value.getFullYear(), value.getMonth()];
  return (
    <View style={styles.box}>
      <View style={styles.wheel}>
        <OmbrelOptionWheel
          name={texts.monthLabel}
          options={months}
          selectedId={String(month)}
          onTurning={onTurning}
          onSelect={(next) => onChanged(lastDayOfMonth(year, Number(next)))}
        />
      </View>
      <View style={styles.wheel}>
        <OmbrelOptionWheel
          name={texts.yearLabel}
          options={years}
          selectedId={String(year)}
          onTurning={onTurning}
          onSelect={(next) => onChanged(lastDayOfMonth(Number(next), month))}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  box: {
    flexDirection: 'row',
    paddingHorizontal: 20,
    // Room for a wheel's focus ring.
    paddingVertical: 4,
    gap: 8,
    borderWidth: 2,
    borderColor: colors.grey[900],
    borderRadius: 15,
    backgroundColor: colors.grey[200],
  },
  wheel: { flex: 1 },
});
