import { StyleSheet, View } from 'react-native';
import { OmbrelAnimation } from '../animations/OmbrelAnimation';
import { OmbrelPressable } from '../buttons/OmbrelPressable';
import { AnimatedView } from '../motion/AnimatedView';
import { transition } from '../motion/transition';
import { colors } from '../theme/colors';

type Props = {
  /** Describes what the button adds, for screen readers. */
  label: string;
  avatarSize: number;
  isAdded: boolean;
  onAdd: () => void;
};

/** A small button on an avatar's lower edge. After a tap, its plus turns into a check, and it can't be undone. */
export function AvatarAddButton({ label, avatarSize, isAdded, onAdd }: Props) {
  const size = avatarSize * 0.3;
  const box = { width: size, height: size, borderRadius: avatarSize * 0.06 };
  return (
    <View style={[styles.container, { bottom: -size / 2 }]}>
      <OmbrelPressable
        label={label}
        checked={isAdded}
        role="checkbox"
        hitSlop={Math.max(0, (44 - size) / 2)}
        onTap={isAdded ? undefined : onAdd}
      >
        <AnimatedView style={[styles.box, box, isAdded && styles.added]}>
          <OmbrelAnimation
            name="check"
            position={isAdded ? 'end' : 'start'}
            lineColor={isAdded ? colors.grey[100] : colors.accent}
          />
        </AnimatedView>
      </OmbrelPressable>
    </View>
  );
}

const styles = StyleSheet.create({
  container: { position: 'absolute', left: 0, right: 0, alignItems: 'center', pointerEvents: 'box-none' },
  box: {
    backgroundColor: colors.grey[100],
    ...transition('backgroundColor', 200),
  },
  added: { backgroundColor: colors.accent },
});
