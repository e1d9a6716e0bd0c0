/*
 * Draws a bordered square that shows the picture if there is a URL, and otherwise the emoji. The
 * outer view only sets the size, while the inner one clips its content to the rounded corners. The
 * badge is a sibling of the inner view because it sticks out by 2 points, which the clipping would
 * cut off.
 */
import { StyleSheet, View } from 'react-native';
import { OmbrelImageView } from '../images/OmbrelImageView';
import { VerifiedMark } from '../signs/VerifiedMark';
import { OmbrelText } from '../text/OmbrelText';
import { colors } from '../theme/colors';

type Props = {
  /**
   * An empty string selects the emoji.
   */
  imageUrl: string;
  emoji: string;
  size: number;
  emojiSize?: number;
  isVerified?: boolean;
  backgroundColor?: string;
  borderColor?: string;
  cornerRadius?: number;
};

/** A circle's avatar as a small square, for previews and sheets. */
export function OmbrelSquareAvatar(props: Props) {
  const { imageUrl, emoji, size, isVerified } = props;
  // A size of 40 gives an emoji of 24 points with a line height of 30.
  const emojiSize = props.emojiSize ?? size * 0.6;
  // Both colors have the same default, so the border only stands out if one of them is passed.
  const { backgroundColor = colors.blueGrey[500], borderColor = colors.blueGrey[500] } = props;
  const { cornerRadius = 4 } = props;
  return (
    <View style={{ width: size, height: size }}>
      <View style={[styles.box, { backgroundColor, borderColor, borderRadius: cornerRadius }]}>
        {imageUrl === '' ? (
          <OmbrelText variant="bold19" style={{ fontSize: emojiSize, lineHeight: emojiSize * 1.25 }}>
            {emoji}
          </OmbrelText>
        ) : (
          <OmbrelImageView source={{ type: 'url', url: imageUrl }} />
        )}
      </View>
      {isVerified && <VerifiedMark size={size / 2} style={styles.badge} />}
    </View>
  );
}

const styles = StyleSheet.create({
  box: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1.5,
    overflow: 'hidden',
  },
  badge: { position: 'absolute', right: -2, bottom: -2 },
});
