import { StyleSheet, View } from 'react-native';
import { OmbrelText } from 'ombrel_ui_components/src/text/OmbrelText';

/** Shows each line as a bullet point. */
export const BulletLines = ({ text }: { text: string }) =>
  text.split('\n').map((line) => (
    <View key={line} style={styles.line}>
      <OmbrelText variant="regular16">•</OmbrelText>
      <OmbrelText variant="regular16" style={styles.text}>
        {line}
      </OmbrelText>
    </View>
  ));

const styles = StyleSheet.create({ line: { flexDirection: 'row', gap: 8 }, text: { flex: 1 } });
