import { View } from 'react-native';
import { OmbrelLoader } from '../signs/OmbrelLoader';

/** For a page or part of one that nothing is known of yet. */
export const CenteredLoader = () => (
  <View style={{ flex: 1, alignItems: 'center', justifyContent: 'center' }}>
    <OmbrelLoader />
  </View>
);
