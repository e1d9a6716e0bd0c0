import { StyleSheet, View } from 'react-native';
import { OmbrelBusyButton } from './OmbrelBusyButton';

type Props = {
  title: string;
  /** Omitted while there is nothing to send. */
  onSubmit?: () => Promise<unknown>;
};

/** Submits a form. Aligned to the end of the form's last row. */
export const EndAlignedActionButton = ({ title, onSubmit }: Props) => (
  <View style={styles.row}>
    <OmbrelBusyButton title={title} padding={padding} onTap={onSubmit} />
  </View>
);

const padding = { left: 24, top: 12, right: 24, bottom: 12 };

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'flex-end', paddingRight: 8 },
});
