import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { OmbrelButton } from 'ombrel_ui_components/src/buttons/OmbrelButton';

type Props = {
  title: string;
  /** Without it the step isn't answered yet. */
  onTap?: () => void;
  busy?: boolean;
  backgroundColor?: string;
};

/** What leads on from a step. */
export function StepFooter(props: Props) {
  const { bottom } = useSafeAreaInsets();
  return (
    <View style={[styles.footer, { paddingBottom: bottom + 16 }]}>
      <OmbrelButton wide {...props} />
    </View>
  );
}

const styles = StyleSheet.create({ footer: { paddingHorizontal: 24, paddingTop: 8 } });
