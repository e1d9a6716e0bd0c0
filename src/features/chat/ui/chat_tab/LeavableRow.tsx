import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { OmbrelImageAsset } from 'ombrel_ui_components/src/assets/OmbrelImageAsset';
import { OmbrelPullAside } from 'ombrel_ui_components/src/gestures/OmbrelPullAside';
import { colors } from 'ombrel_ui_components/src/theme/colors';

interface LeavableRowProps {
  onLeave: () => void;
  onOptions: () => void;
  children: ReactNode;
}

const iconAreaWidth = 96;

/** A row that can be swiped to the left to leave the chat, after a confirmation. It always slides back. */
export function LeavableRow({ onLeave, children }: LeavableRowProps) {
  return (
    <View style={styles.row}>
      <OmbrelPullAside hiddenWidth={iconAreaWidth} onPulled={onLeave}>
        <View style={styles.row}>
          <View style={styles.content}>{children}</View>
          <View style={styles.iconArea}>
            <OmbrelImageAsset name="assets/images/delete.webp" width={24} color={colors.grey[100]} />
          </View>
        </View>
      </OmbrelPullAside>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', overflow: 'hidden' },
  content: { flex: 1 },
  iconArea: {
    width: iconAreaWidth,
    alignItems: 'flex-end',
    justifyContent: 'center',
    paddingRight: 8,
    backgroundColor: colors.pink[500],
  },
});
