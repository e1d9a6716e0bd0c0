import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { OmbrelTextButton } from 'ombrel_ui_components/src/buttons/OmbrelTextButton';
import { SheetBody } from 'ombrel_ui_components/src/sheets/SheetBody';
import { SheetDragHandle } from 'ombrel_ui_components/src/sheets/SheetDragHandle';
import { SheetText } from 'ombrel_ui_components/src/sheets/SheetText';
import { useStrings } from '../../../../localization/strings';

/** For the settings of direct and circle chats. */
export function ChatSheetFrame({ onClose, children }: { onClose: () => void; children: ReactNode }) {
  const { chatSettings, closeAction } = useStrings();
  return (
    <View style={styles.sheet}>
      <SheetDragHandle />
      <View style={styles.title}>
        <SheetText title={chatSettings} />
      </View>
      <SheetBody gap={8}>{children}</SheetBody>
      <OmbrelTextButton title={closeAction} onTap={onClose} />
    </View>
  );
}

const styles = StyleSheet.create({
  sheet: { flexShrink: 1, paddingTop: 12, paddingBottom: 8, gap: 12 },
  title: { paddingHorizontal: 16 },
});
