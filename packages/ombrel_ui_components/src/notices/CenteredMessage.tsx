import { View } from 'react-native';
import { centeredText } from '../text/centeredText';
import { OmbrelText } from '../text/OmbrelText';

/** For an empty list or page. */
export function CenteredMessage({ text }: { text: string }) {
  return (
    <View style={{ flexGrow: 1, alignItems: 'center', justifyContent: 'center', padding: 24 }}>
      <OmbrelText variant="regular18" style={centeredText}>
        {text}
      </OmbrelText>
    </View>
  );
}
