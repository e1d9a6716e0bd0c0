import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { OmbrelAppBar } from 'ombrel_ui_components/src/bars/OmbrelAppBar';

type Props = {
  onClose?: () => void;
  /** Shown at the top right. */
  corner?: ReactNode;
  /** Such as the switch of the light. Its place stays empty without it. */
  left?: ReactNode;
  middle: ReactNode;
  right?: ReactNode;
  /** Shown below the buttons, such as the progress of a recording. */
  children?: ReactNode;
};

/** The controls on top of the camera preview: a close button above, three buttons below. */
export function CameraCaptureControls({ onClose, corner, left, middle, right, children }: Props) {
  const { bottom } = useSafeAreaInsets();
  return (
    <View style={styles.controls}>
      <OmbrelAppBar
        backIcon="assets/images/close.webp"
        iconColor="#FFFFFF"
        onBack={onClose}
        showBack={onClose && true}
        actions={corner ? [corner] : []}
      />
      <View style={[styles.footer, { paddingBottom: bottom + 60 }]}>
        <View style={styles.row}>
          <View style={styles.side}>{left}</View>
          {middle}
          <View style={[styles.side, styles.right]}>{right}</View>
        </View>
        {children}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  controls: { ...StyleSheet.absoluteFill, justifyContent: 'space-between', pointerEvents: 'box-none' },
  footer: {
    width: '100%',
    maxWidth: 480,
    alignSelf: 'center',
    paddingHorizontal: 24,
    gap: 16,
    pointerEvents: 'box-none',
  },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    pointerEvents: 'box-none',
  },
  side: { width: 40 },
  right: { alignItems: 'flex-end' },
});
