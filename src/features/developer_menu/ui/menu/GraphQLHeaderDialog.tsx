import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { OmbrelButton } from 'ombrel_ui_components/src/buttons/OmbrelButton';
import { OmbrelTextButton } from 'ombrel_ui_components/src/buttons/OmbrelTextButton';
import { OmbrelTextField } from 'ombrel_ui_components/src/inputs/OmbrelTextField';
import { SheetBody } from 'ombrel_ui_components/src/sheets/SheetBody';
import { SheetText } from 'ombrel_ui_components/src/sheets/SheetText';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import { isValidHeader, type GraphQLHeader } from '../../domain/graphqlHeader';

export function GraphQLHeaderDialog({ onClose }: { onClose: (header?: GraphQLHeader) => void }) {
  const [header, setHeader] = useState({ name: '', value: '' });
  const field = { fillColor: colors.blueGrey[200], autoCapitalize: 'none', autoCorrect: false } as const;
  return (
    <View style={styles.dialog}>
      <SheetBody gap={8}>
        <SheetText title="Edit GraphQL header" />
        <OmbrelTextField {...field} hint="key" onChanged={(name) => setHeader({ ...header, name })} />
        <OmbrelTextField {...field} hint="value" onChanged={(value) => setHeader({ ...header, value })} />
      </SheetBody>
      <View style={styles.actions}>
        <OmbrelTextButton title="cancel" onTap={() => onClose()} />
        <OmbrelButton title="save" onTap={isValidHeader(header) ? () => onClose(header) : undefined} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  dialog: { flexShrink: 1, padding: 20, gap: 16 },
  actions: { flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end', gap: 8 },
});
