import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

type Props<Choice> = {
  /** What is chosen, for screen readers. */
  label: string;
  choices: readonly Choice[];
  keyOf: (choice: Choice) => string;
  selected?: Choice;
  renderChoice: (choice: Choice, isSelected: boolean) => ReactNode;
};

/** Four to a row, for small things to choose from, such as colours. */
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
  // The outer cells line up with what stands above and below.
  grid: { flexDirection: 'row', flexWrap: 'wrap', rowGap: 26, marginHorizontal: -10, paddingBottom: 16 },
  cell: { width: '25%', alignItems: 'center', justifyContent: 'center' },
});
