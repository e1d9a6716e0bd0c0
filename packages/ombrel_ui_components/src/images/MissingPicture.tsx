import { StyleSheet } from 'react-native';
import { OmbrelImageAsset } from '../assets/OmbrelImageAsset';
import { PlainView } from '../layout/PlainView';

/** Stands where a picture couldn't be loaded that was all there is to see. */
export const MissingPicture = () => (
  <PlainView style={styles.ground}>
    <OmbrelImageAsset name="assets/images/image.webp" width={32} color="#FFFFFFB3" />
  </PlainView>
);

const styles = StyleSheet.create({
  ground: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: '#00000066' },
});
