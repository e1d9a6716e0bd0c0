import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { OmbrelPressable } from '../buttons/OmbrelPressable';
import { imageForUrl } from '../images/imageSource';
import { OmbrelImageView } from '../images/OmbrelImageView';
import { FadeOnChange } from '../motion/FadeOnChange';
import { useUiTexts } from '../OmbrelUiProvider';
import type { PollSide } from '../polls/PollAnswerPane';
import { colors } from '../theme/colors';

type Props = {
  /** "" for a picture that isn't selected yet. */
  images: readonly [left: string, right: string];
  onPick: (side: PollSide) => void;
  /** Shown on top of a picture, such as the person whom the answer is about. */
  chip?: (side: PollSide) => ReactNode;
};

/** The two pictures of a new poll. */
export const PollImageSlots = ({ images: [left, right], onPick, chip }: Props) => (
  <View style={styles.row}>
    <PollImageSlot side="left" image={left} onPick={onPick} chip={chip} />
    <PollImageSlot side="right" image={right} onPick={onPick} chip={chip} />
  </View>
);

function PollImageSlot({
  side,
  image,
  onPick,
  chip,
}: Omit<Props, 'images'> & { side: PollSide; image: string }) {
  const { leftAnswerLabel, rightAnswerLabel, addPictureLabel } = useUiTexts();
  const answer = side === 'left' ? leftAnswerLabel : rightAnswerLabel;
  return (
    <View style={styles.slot}>
      <OmbrelPressable
        label={`${answer}: ${addPictureLabel}`}
        onTap={() => onPick(side)}
        style={styles.picture}
      >
        <FadeOnChange of={image} time={500} style={styles.picture}>
          {image ? (
            <OmbrelImageView source={imageForUrl(image, { fit: 'cover' })} />
          ) : (
            <OmbrelImageView
              source={imageForUrl('assets/images/image.webp', { width: 96, height: 96, fit: 'contain' })}
              style={styles.none}
            />
          )}
        </FadeOnChange>
      </OmbrelPressable>
      <View style={styles.chip}>{chip?.(side)}</View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 7 },
  slot: { flex: 1, height: 280, borderRadius: 24, overflow: 'hidden', backgroundColor: colors.blueGrey[300] },
  picture: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  none: { opacity: 0.4, transform: [{ scale: 0.75 }] },
  chip: { position: 'absolute', left: 12, right: 12, top: 10, pointerEvents: 'box-none' },
});
