import { StyleSheet, View } from 'react-native';
import { OmbrelPressable } from '../buttons/OmbrelPressable';
import { OmbrelText } from '../text/OmbrelText';
import { colors } from '../theme/colors';

export type OmbrelOption<Id extends string = string> = { id: Id; label: string };

type Props<Id extends string> = {
  /** The group's name for screen readers. */
  name?: string;
  options: readonly OmbrelOption<Id>[];
  selectedId?: Id;
  onSelect: (id: Id) => void;
};

/** A few wide buttons, of which one can be selected. */
export function OmbrelOptionList<Id extends string>({ name, options, selectedId, onSelect }: Props<Id>) {
  return (
    <View role="radiogroup" aria-label={name} style={styles.list}>
      {options.map(({ id, label }) => {
        const selected = id === selectedId;
        return (
          <OmbrelPressable
            key={id}
            role="radio"
            checked={selected}
            onTap={() => onSelect(id)}
            style={[styles.option, selected && styles.selected]}
          >
            <OmbrelText variant="semiBold15">{label}</OmbrelText>
          </OmbrelPressable>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  list: { gap: 8 },
  option: {
    alignItems: 'center',
    paddingHorizontal: 24,
    paddingVertical: 16,
    borderRadius: 12,
    borderWidth: 1,
    borderColor: colors.grey[800],
    // Makes up for the thicker border of the selected option, so that the others don't move.
    margin: 2,
  },
  selected: { borderWidth: 3, borderColor: colors.accent, backgroundColor: `${colors.accent}33`, margin: 0 },
});
