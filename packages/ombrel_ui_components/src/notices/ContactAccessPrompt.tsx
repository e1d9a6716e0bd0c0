import { View } from 'react-native';
import { OmbrelButton } from '../buttons/OmbrelButton';
import { useUiTexts } from '../OmbrelUiProvider';
import { OmbrelText } from '../text/OmbrelText';
import { colors } from '../theme/colors';

type Props = {
  onTap: () => void;
  /** For users who have denied access before, and can now grant it only in the phone's settings. */
  showHint?: boolean;
};

export function ContactAccessPrompt({ onTap, showHint }: Props) {
  const { contactAccess, giveContactAccessHint } = useUiTexts();
  return (
    <View style={{ gap: 16, paddingTop: 16 }}>
      <OmbrelButton title={contactAccess} wide backgroundColor={colors.red[500]} onTap={onTap} />
      {showHint && (
        <OmbrelText variant="regular16" color={colors.grey[600]} style={{ textAlign: 'center' }}>
          {giveContactAccessHint}
        </OmbrelText>
      )}
    </View>
  );
}
