import { useWindowDimensions, View } from 'react-native';
import { OmbrelText } from '../text/OmbrelText';
import { colors } from '../theme/colors';
import { softTextShadow, strongTextShadow } from '../theme/textShadows';
import type { LinkMetadata } from './postShapes';

/** On narrow phones, a tile has two lines less. */
const useIsNarrowScreen = () => useWindowDimensions().width < 360;

/** A text post's text in a `PostGridTile`. */
export function TileText({ text }: { text: string }) {
  const isLow = useIsNarrowScreen();
  return (
    <OmbrelText
      variant="regular18"
      color={colors.grey[100]}
      numberOfLines={isLow ? 4 : 6}
      style={strongTextShadow}
    >
      {text}
    </OmbrelText>
  );
}

/** A link's title and description in a `PostGridTile`, on top of a picture. */
export function LinkTileText({ title, description }: Pick<LinkMetadata, 'title' | 'description'>) {
  const isLow = useIsNarrowScreen();
  return (
    <View style={{ gap: 4 }}>
      <OmbrelText
        variant="medium18"
        color={colors.grey[100]}
        numberOfLines={isLow ? 3 : 5}
        style={softTextShadow}
      >
        {title}
      </OmbrelText>
      <OmbrelText variant="light14" color={colors.grey[100]} numberOfLines={2} style={softTextShadow}>
        {description}
      </OmbrelText>
    </View>
  );
}
