import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { OmbrelButton } from 'ombrel_ui_components/src/buttons/OmbrelButton';

type Props = {
  title: string;
  /** Omit it to disable the button until the step is answered. */
  onTap?: () => void;
  busy?: boolean;
  backgroundColor?: string;
};

/** The button that continues to the next step. */
export function StepFooter(props: Props) {
  const { bottom } = useSafeAreaInsets();
  return (
    <View style={[styles.footer, { paddingBottom: bottom + 16 }]}>
      <OmbrelButton wide {...props} />
    </View>
  );
}

const styles = StyleSheet.create({ footer: { paddingHorizontal: 24, paddingTop: 8 } });
