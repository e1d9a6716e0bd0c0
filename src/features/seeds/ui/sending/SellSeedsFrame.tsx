import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { OmbrelAppBar } from 'ombrel_ui_components/src/bars/OmbrelAppBar';
import { AboveKeyboard } from 'ombrel_ui_components/src/layout/AboveKeyboard';
import { OmbrelText } from 'ombrel_ui_components/src/text/OmbrelText';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import { useStrings } from '../../../../localization/strings';

interface Props {
  step: 1 | 2;
  onClose: () => void;
  children: ReactNode;
}

/** The frame of both steps of giving seeds away, with a progress bar. */
export function SellSeedsFrame({ step, onClose, children }: Props) {
  const { sendSeedsButton, stepNumber } = useStrings();
  return (
    <AboveKeyboard style={styles.page}>
      <OmbrelAppBar
        backIcon="assets/images/close.webp"
        onBack={onClose}
        titleView={
          <View style={styles.title}>
            <OmbrelText variant="medium18" role="heading" numberOfLines={1}>
              {sendSeedsButton}
            </OmbrelText>
            <OmbrelText variant="regular14" color={colors.grey[600]}>
              {stepNumber(step)}
            </OmbrelText>
          </View>
        }
      />
      <View style={[styles.progress, { width: `${step * 50}%` }]} />
      {children}
    </AboveKeyboard>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.grey[100] },
  title: { alignItems: 'center' },
  progress: { height: 2, alignSelf: 'center', backgroundColor: colors.blue[400] },
});
