import { View } from 'react-native';
import { OmbrelImageView } from '../images/OmbrelImageView';

/** Two pictures side by side that fill the available height. */
export function TwoImageRow({ firstUrl, secondUrl }: { firstUrl: string; secondUrl: string }) {
  return (
    <View style={{ flex: 1, flexDirection: 'row' }}>
      <OmbrelImageView source={{ type: 'url', url: firstUrl }} style={half} />
      <OmbrelImageView source={{ type: 'url', url: secondUrl }} style={half} />
    </View>
  );
}

const half = { flex: 1, width: 0 } as const;
