import { StyleSheet, View } from 'react-native';
import { OmbrelBusyButton } from './OmbrelBusyButton';

type Props = {
  title: string;
  /** Without it there is nothing to send yet. */ onSubmit?: () => Promise<unknown>;
};

/** Sends a form from the end of its last row. */
export const EndAlignedActionButton = ({ title, onSubmit }: Props) => (
  <View style={styles.row}>
    <OmbrelBusyButton title={title} padding={padding} onTap={onSubmit} />
  </View>
);

const padding = { left: 24, top: 12, right: 24, bottom: 12 };

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'flex-end', paddingRight: 8 },
});
