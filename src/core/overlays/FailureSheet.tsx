import { StyleSheet, View } from 'react-native';
import { OmbrelButton } from 'ombrel_ui_components/src/buttons/OmbrelButton';
import { useOmbrelTheme } from 'ombrel_ui_components/src/OmbrelUiProvider';
import { centredText } from 'ombrel_ui_components/src/text/centredText';
import { OmbrelText } from 'ombrel_ui_components/src/text/OmbrelText';
import { useStrings } from '../../localization/strings';
import type { DisplayableFailure } from '../displayableFailure';

interface Props {
  failure: DisplayableFailure;
  onClose: () => void;
}

export function FailureSheet({ failure, onClose }: Props) {
  const { colors } = useOmbrelTheme();
  const { okay } = useStrings();
  return (
    <View role="alert" style={styles.content}>
      <OmbrelText variant="bold22">{failure.title}</OmbrelText>
      <OmbrelText variant="regular16" color={colors.grey[600]} style={styles.message}>
        {failure.message}
      </OmbrelText>
      <OmbrelButton title={okay} size="large" onTap={onClose} />
    </View>
  );
}

const styles = StyleSheet.create({
  content: { padding: 24, paddingTop: 32, alignItems: 'center' },
  message: { ...centredText, marginTop: 12, marginBottom: 28 },
});
