import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

type Props<Choice> = {
  /** The group's name for screen readers, such as "colors". */
  label: string;
  choices: readonly Choice[];
  keyOf: (choice: Choice) => string;
  selected?: Choice;
  renderChoice: (choice: Choice, isSelected: boolean) => ReactNode;
};

/** A grid of small options, such as colors, with four in a row. */
export function OmbrelChoiceGrid<Choice>({ label, choices, keyOf, selected, renderChoice }: Props<Choice>) {
  return (
    <View role="radiogroup" aria-label={label} style={styles.grid}>
      {choices.map((choice) => (
        <View key={keyOf(choice)} style={styles.cell}>
          {renderChoice(choice, choice === selected)}
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  // Aligns the outer cells with the content above and below.
  grid: { flexDirection: 'row', flexWrap: 'wrap', rowGap: 26, marginHorizontal: -10, paddingBottom: 16 },
  cell: { width: '25%', alignItems: 'center', justifyContent: 'center' },
});
