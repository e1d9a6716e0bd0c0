import { StyleSheet, View } from 'react-native';
import { OmbrelButton } from 'ombrel_ui_components/src/buttons/OmbrelButton';
import { SheetText } from 'ombrel_ui_components/src/sheets/SheetText';
import { strings } from '../../localization/strings';
import { logError } from '../logging/logger';
import { openSheet } from './overlays';

/** For controls whose feature isn't implemented yet. */
export function showNotImplemented(message = strings().notImplemented) {
  logError(new Error('not implemented'), message);
  return openSheet<void>(
    (close) => (
      <View style={styles.content}>
        <SheetText title={strings().notImplementedTitle} text={message} />
        <OmbrelButton title={strings().okButton} onTap={() => close()} />
      </View>
    ),
    { kind: 'dialog' },
  );
}

const styles = StyleSheet.create({
  content: { paddingHorizontal: 40, paddingVertical: 24, gap: 24 },
});
