import { StyleSheet, View } from 'react-native';
import { PersonAvatar, type AvatarPerson } from '../avatars/PersonAvatar';
import { OmbrelPressable } from '../buttons/OmbrelPressable';
import { imageForUrl } from '../images/imageSource';
import { OmbrelImageView } from '../images/OmbrelImageView';
import { AnimatedView } from '../motion/AnimatedView';
import { transition } from '../motion/transition';
import { useOmbrelTheme, useUiTexts } from '../OmbrelUiProvider';
import { OmbrelText } from '../text/OmbrelText';
import { colors } from '../theme/colors';
import { valueForPhoneSize } from '../theme/ombrelTheme';
import { softTextShadow } from '../theme/textShadows';
import { PollResultBar } from './PollResultBar';

export type PollSide = 'left' | 'right';

type Props = {
  side: PollSide;
  /** If empty, the default color of this side is shown. */
  imageUrl: string;
  isChosen: boolean;
  /**
   * The poll is read-only, for example in a card that is a button itself. Screen readers treat the answer as a picture.
   */
  isReadOnly?: boolean;
  /** The answer's share of the votes, from 0 to 1. Undefined while the result is hidden. */
  share?: number;
  /** The signed-in user, whose picture is shown on the selected answer. */
  voter?: AvatarPerson;
  onTap?: () => void;
  onDoubleTap?: () => void;
};

export function PollAnswerPane(props: Props) {
  const { side, imageUrl, isChosen, isReadOnly, share, voter, onTap, onDoubleTap } = props;
  const { yourVote, leftAnswerLabel, rightAnswerLabel } = useUiTexts();
  const theme = useOmbrelTheme();
  const name = side === 'left' ? leftAnswerLabel : rightAnswerLabel;
  const top = valueForPhoneSize(theme, 32, 22, 12);
  return (
    <OmbrelPressable
      role={isReadOnly ? 'img' : 'radio'}
      label={share === undefined ? name : `${name}, ${Math.round(share * 100)}%`}
      checked={isReadOnly ? undefined : isChosen}
      onTap={onTap}
      onDoubleTap={onDoubleTap}
      style={[styles.pane, { backgroundColor: side === 'left' ? colors.cyan[500] : colors.teal[500] }]}
      pressedStyle={null}
    >
      {imageUrl !== '' && (
        <View style={StyleSheet.absoluteFill}>
          <OmbrelImageView source={imageForUrl(imageUrl, { fit: 'cover' })} />
        </View>
      )}
      <AnimatedView style={[styles.shade, { opacity: share === undefined ? 0 : 0.5 }]} />
      <AnimatedView style={[styles.mark, { paddingTop: top, opacity: isChosen ? 1 : 0 }]}>
        {voter && (
          <View style={styles.ring}>
            <PersonAvatar person={voter} size={36} backgroundColor={colors.blue[100]} />
          </View>
        )}
        <OmbrelText variant="regular12" color={colors.grey[100]} numberOfLines={1} style={softTextShadow}>
          {yourVote}
        </OmbrelText>
      </AnimatedView>
      {share !== undefined && <PollResultBar share={share} />}
    </OmbrelPressable>
  );
}

const opacityTransition = transition('opacity', 150);

const styles = StyleSheet.create({
  pane: { flex: 1, overflow: 'hidden' },
  shade: { ...StyleSheet.absoluteFill, backgroundColor: '#000000', ...opacityTransition },
  mark: { alignItems: 'center', gap: 6, marginBottom: 16, ...opacityTransition },
  ring: { padding: 3, borderRadius: 21, backgroundColor: colors.grey[100] },
});
