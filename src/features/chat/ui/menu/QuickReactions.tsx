import { StyleSheet, View } from 'react-native';
import { OmbrelPressable } from 'ombrel_ui_components/src/buttons/OmbrelPressable';
import { OmbrelText } from 'ombrel_ui_components/src/text/OmbrelText';
import { colors } from 'ombrel_ui_components/src/theme/colors';

const quickReactions = ['❤️', '👍', '👎', '🔥', '🤔'];

interface Props {
  /** The signed-in user's reactions. Tapping one again removes it. */
  myReactions: readonly string[];
  onReact: (reaction: string) => void;
}

export function QuickReactions({ myReactions, onReact }: Props) {
  return (
    <View style={styles.panel}>
      {quickReactions.map((reaction) => (
        <OmbrelPressable
          key={reaction}
          label={reaction}
          selected={myReactions.includes(reaction)}
          onTap={() => onReact(reaction)}
          style={[styles.cell, myReactions.includes(reaction) && styles.selected]}
        >
          <OmbrelText variant="regular16" style={styles.emoji}>
            {reaction}
          </OmbrelText>
        </OmbrelPressable>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  panel: { flexDirection: 'row', paddingHorizontal: 6, borderRadius: 26, backgroundColor: colors.grey[100] },
  cell: { paddingHorizontal: 6, height: 52, justifyContent: 'center' },
  selected: { opacity: 0.3 },
  emoji: { fontSize: 26, lineHeight: 32 },
});
