import { View } from 'react-native';
import type { ImageName } from '../assets/images';
import { OmbrelImageAsset } from '../assets/OmbrelImageAsset';
import { OmbrelText } from '../text/OmbrelText';
import { colors } from '../theme/colors';

type Props = { label: string; icon?: ImageName; isSelected: boolean };

/** The content of a tab, for example on a circle's page or a profile. */
export function OmbrelTabLabel({ label, icon, isSelected }: Props) {
  return (
    <View style={{ flexDirection: 'row', alignItems: 'center', gap: 8 }}>
      {icon && <OmbrelImageAsset name={icon} width={24} height={24} color={colors.blueGrey[600]} />}
      <OmbrelText
        variant="semiBold15"
        color={isSelected ? colors.blueGrey[900] : colors.blueGrey[600]}
        numberOfLines={1}
      >
        {label}
      </OmbrelText>
    </View>
  );
}
