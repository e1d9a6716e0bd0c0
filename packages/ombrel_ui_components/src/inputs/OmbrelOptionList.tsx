import { StyleSheet, View } from 'react-native';
import { OmbrelPressable } from '../buttons/OmbrelPressable';
import { OmbrelText } from '../text/OmbrelText';
import { colors } from '../theme/colors';

export type OmbrelOption<Id extends string = string> = { id: Id; label: string };

type Props<Id extends string> = {
  options: readonly OmbrelOption<Id>[];
  selectedId?: Id;
  onSelect: (id: Id) => void;
};

/** A few pills of which one can be chosen. */
export function OmbrelOptionList<Id extends string>({ options, selectedId, onSelect }: Props<Id>) {
  return (
    <View role="radiogroup" style={styles.wrap}>
      {options.map(({ id, label }) => {
        const selected = id === selectedId;
        return (
          <OmbrelPressable
            key={id}
            role="radio"
            checked={selected}
            onTap={() => onSelect(id)}
            style={[styles.pill, selected && styles.selected]}
          >
            <OmbrelText variant="regular18" color={selected ? colors.blue[600] : colors.grey[900]}>
              {label}
            </OmbrelText>
          </OmbrelPressable>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  wrap: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  pill: {
    paddingHorizontal: 24,
    paddingVertical: 12,
    borderRadius: 999,
    borderWidth: 1,
    borderColor: colors.grey[500],
    // The thicker line of the chosen one must not push its neighbours.
    margin: 2,
  },
  selected: { borderWidth: 3, borderColor: colors.blue[500], margin: 0 },
});
