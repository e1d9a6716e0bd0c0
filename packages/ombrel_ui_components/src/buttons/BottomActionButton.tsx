import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useUiTexts } from '../OmbrelUiProvider';
import { OmbrelLoader } from '../signs/OmbrelLoader';
import { OmbrelButton } from './OmbrelButton';

type Props = {
  title: string;
  /** If omitted, the button is disabled. */
  onTap?: () => void;
  /** Shows a loader in place of the button. */
  isLoading?: boolean;
};

/** The main action at the bottom of a page. */
export function BottomActionButton({ title, onTap, isLoading = false }: Props) {
  const { bottom } = useSafeAreaInsets();
  return (
    <View style={[styles.footer, { paddingBottom: bottom + 8 }]}>
      {isLoading ? <OmbrelLoader /> : <OmbrelButton title={title} wide onTap={onTap} />}
    </View>
  );
}

/** The save button of a page with a form. Omit `onTap` while there is nothing to save. */
export function BottomSaveButton(props: Omit<Props, 'title'>) {
  const { save } = useUiTexts();
  return <BottomActionButton title={save} {...props} />;
}

const styles = StyleSheet.create({
  footer: {
    minHeight: 66,
    paddingHorizontal: 16,
    paddingTop: 8,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
