import { StyleSheet, View } from 'react-native';
import { OmbrelImageAsset } from 'ombrel_ui_components/src/assets/OmbrelImageAsset';
import { OmbrelIconButton } from 'ombrel_ui_components/src/buttons/OmbrelIconButton';
import { OmbrelPressable } from 'ombrel_ui_components/src/buttons/OmbrelPressable';
import { Picture } from 'ombrel_ui_components/src/images/Picture';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import { useStrings } from '../../../../localization/strings';

/** The picture of a slice, with a button to change it. */
export function SlicePicture({ uri, onChange }: { uri: string; onChange: () => Promise<void> }) {
  const { pictureLabel } = useStrings();
  const changePicture = () => void onChange();
  return (
    <View style={styles.container}>
      <OmbrelPressable role="none" onTap={changePicture} style={styles.picture}>
        {uri === '' ? (
          <OmbrelImageAsset name="assets/images/slice_placeholder.webp" width={35} />
        ) : (
          <Picture source={uri} style={styles.image} />
        )}
      </OmbrelPressable>
      <View style={styles.changeButton}>
        <OmbrelIconButton
          label={pictureLabel}
          asset="assets/images/repeat.webp"
          size={36}
          iconSize={18}
          backgroundColor={colors.accent}
          onTap={changePicture}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  container: { alignSelf: 'flex-start' },
  picture: {
    width: 83,
    height: 83,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 24,
    backgroundColor: colors.pink[200],
    overflow: 'hidden',
  },
  image: { width: 83, height: 83 },
  changeButton: { position: 'absolute', right: -12, bottom: -8 },
});
