import { Fragment } from 'react';
import { StyleSheet, View } from 'react-native';
import { OmbrelPressable } from 'ombrel_ui_components/src/buttons/OmbrelPressable';
import { SheetBody } from 'ombrel_ui_components/src/sheets/SheetBody';
import { OmbrelText } from 'ombrel_ui_components/src/text/OmbrelText';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import type { ReportReason } from '../domain/report';

interface Props {
  reasons: readonly ReportReason[];
  onChoose: (reason: ReportReason) => void;
}

export function ReportReasonSheet({ reasons, onChoose }: Props) {
  return (
    <View style={styles.sheet}>
      <SheetBody>
        {reasons.map((reason, i) => (
          <Fragment key={reason.value}>
            {i > 0 && <View style={styles.divider} />}
            <OmbrelPressable onTap={() => onChoose(reason)} style={styles.row}>
              <OmbrelText variant="regular16">{reason.label}</OmbrelText>
            </OmbrelPressable>
          </Fragment>
        ))}
      </SheetBody>
    </View>
  );
}

const styles = StyleSheet.create({
  sheet: { flexShrink: 1, paddingHorizontal: 20, paddingVertical: 12 },
  row: { minHeight: 52, justifyContent: 'center', paddingVertical: 8 },
  divider: { height: 1, backgroundColor: colors.blueGrey[200] },
});
