import { View } from 'react-native';
import { OmbrelLoader } from '../signs/OmbrelLoader';

/** For a page, or a part of one, that is still loading. */
export const CenteredLoader = () => (
  <View style={{ flex: 1, alignItems: 'center', justifyContent: 'center' }}>
    <OmbrelLoader />
  </View>
);
