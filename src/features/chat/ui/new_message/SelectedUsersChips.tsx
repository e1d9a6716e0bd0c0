import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { OmbrelIconButton } from 'ombrel_ui_components/src/buttons/OmbrelIconButton';
import { OmbrelText } from 'ombrel_ui_components/src/text/OmbrelText';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import type { Person } from '../../../../core/session/person';
import { useStrings } from '../../../../localization/strings';

interface Props {
  selected: readonly Person[];
  onRemove: (person: Person) => void;
  /** Shown after the last chip. */
  children: ReactNode;
}

/** The selected users, as chips that wrap to several lines. */
export function SelectedUsersChips({ selected, onRemove, children }: Props) {
  const { removeUserLabel } = useStrings();
  return (
    <ScrollView
      keyboardShouldPersistTaps="handled"
      style={styles.scroller}
      contentContainerStyle={styles.chips}
    >
      {selected.map((person) => (
        <View key={person.id} style={styles.chip}>
          <OmbrelText variant="regular16" color={colors.grey[700]} numberOfLines={1} style={styles.name}>
            {person.username}
          </OmbrelText>
          <OmbrelIconButton
            label={removeUserLabel(person.username)}
            asset="assets/images/close.webp"
            size={18}
            iconSize={10}
            backgroundColor={colors.grey[700]}
            onTap={() => onRemove(person)}
          />
        </View>
      ))}
      {children}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  scroller: { flex: 1, maxHeight: 110 },
  chips: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 8 },
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    maxWidth: '100%',
    height: 28,
    paddingLeft: 12,
    paddingRight: 5,
    borderRadius: 14,
    backgroundColor: colors.grey[300],
  },
  name: { flexShrink: 1 },
});
