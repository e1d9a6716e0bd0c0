import { StyleSheet } from 'react-native';
import { OmbrelImageAsset } from '../assets/OmbrelImageAsset';
import { PlainView } from '../layout/PlainView';

/** Replaces a picture that couldn't be loaded, if it was the only content. */
export const MissingPicture = () => (
  <PlainView style={styles.container}>
    <OmbrelImageAsset name="assets/images/image.webp" width={32} color="#FFFFFFB3" />
  </PlainView>
);

const styles = StyleSheet.create({
  container: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: '#00000066' },
});
