import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { OmbrelPressable } from '../buttons/OmbrelPressable';
import { FrostedGlass } from '../images/FrostedGlass';
import { useUiTexts } from '../OmbrelUiProvider';
import { colors } from '../theme/colors';

type Props = { onClose: () => void; children: ReactNode };

/** Blurs the page behind its content. A tap outside of the content closes the overlay. */
export function BlurredOverlay({ onClose, children }: Props) {
  const { closeAction } = useUiTexts();
  return (
    <View style={StyleSheet.absoluteFill}>
      <FrostedGlass radius={0} blur={10} hidesContent color={`${colors.lightBlue[200]}80`} />
      <OmbrelPressable
        label={closeAction}
        onTap={onClose}
        style={StyleSheet.absoluteFill}
        pressedStyle={null}
      />
      <View style={styles.content}>{children}</View>
    </View>
  );
}

const styles = StyleSheet.create({
  content: { flex: 1, pointerEvents: 'box-none' },
});
