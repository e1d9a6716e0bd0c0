import { StyleSheet, View } from 'react-native';
import { OmbrelSwitch } from 'ombrel_ui_components/src/inputs/OmbrelSwitch';
import { OmbrelText } from 'ombrel_ui_components/src/text/OmbrelText';
import { colors } from 'ombrel_ui_components/src/theme/colors';

interface Props {
  title: string;
  text: string;
  isOn: boolean;
  onChange: (isOn: boolean) => void;
}

export function SliceOption({ title, text, isOn, onChange }: Props) {
  return (
    <View style={styles.option}>
      <View style={styles.row}>
        <OmbrelText variant="medium18" style={styles.title}>
          {title}
        </OmbrelText>
        <OmbrelSwitch label={title} value={isOn} onChanged={onChange} />
      </View>
      <OmbrelText variant="regular14" color={colors.grey[600]}>
        {text}
      </OmbrelText>
    </View>
  );
}

const styles = StyleSheet.create({
  option: { gap: 8 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  title: { flex: 1 },
});
