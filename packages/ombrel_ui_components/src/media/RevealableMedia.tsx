import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { OmbrelImageAsset } from '../assets/OmbrelImageAsset';
import { OmbrelPressable } from '../buttons/OmbrelPressable';
import { FrostedGlass } from '../images/FrostedGlass';
import { useUiTexts } from '../OmbrelUiProvider';

type Props = {
  /** Blurs the content and shows a button to reveal it. */
  isBlurred: boolean;
  onReveal: () => void;
  /** Size of the eye icon on that button, which is twice as wide. */
  eyeSize?: number;
  children: ReactNode;
};

/** A picture or video that the user may not want to see. */
export function RevealableMedia({ isBlurred, onReveal, eyeSize = 24, children }: Props) {
  const { revealLabel } = useUiTexts();
  const disc = { width: 2 * eyeSize, height: 2 * eyeSize, borderRadius: eyeSize };
  return (
    <View style={styles.frame}>
      {children}
      {isBlurred && (
        <View style={styles.cover}>
          <FrostedGlass radius={0} blur={16} hidesContent />
          <OmbrelPressable
            label={revealLabel}
            onTap={onReveal}
            hitSlop={Math.max(0, 22 - eyeSize)}
            style={[styles.disc, disc]}
          >
            <OmbrelImageAsset name="assets/images/show.webp" width={eyeSize} color="#FFFFFF" />
          </OmbrelPressable>
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { flex: 1, overflow: 'hidden' },
  cover: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  disc: { alignItems: 'center', justifyContent: 'center', backgroundColor: '#0000004D' },
});
