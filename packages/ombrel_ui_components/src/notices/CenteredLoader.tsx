import { View } from 'react-native';
import { OmbrelLoader } from '../signs/OmbrelLoader';

/** Fills a page, or a section of it, that is still loading. */
export const CenteredLoader = () => (
  <View style={{ flex: 1, alignItems: 'center', justifyContent: 'center' }}>
    <OmbrelLoader />
  </View>
);
