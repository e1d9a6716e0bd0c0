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
  renderChip?: (side: PollSide) => ReactNode;
};

/** The two pictures of a new poll. */
export const PollImageSlots = ({ images: [left, right], onPick, renderChip }: Props) => (
  <View style={styles.row}>
    <PollImageSlot side="left" image={left} onPick={onPick} renderChip={renderChip} />
    <PollImageSlot side="right" image={right} onPick={onPick} renderChip={renderChip} />
  </View>
);

function PollImageSlot({
  side,
  image,
  onPick,
  renderChip,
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
        <FadeOnChange contentKey={image} duration={500} style={styles.picture}>
          {image ? (
            <OmbrelImageView source={imageForUrl(image, { fit: 'cover' })} />
          ) : (
            <OmbrelImageView
              source={imageForUrl('assets/images/image.webp', { width: 96, height: 96, fit: 'contain' })}
              style={styles.placeholder}
            />
          )}
        </FadeOnChange>
      </OmbrelPressable>
      <View style={styles.chip}>{renderChip?.(side)}</View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 7 },
  slot: { flex: 1, height: 280, borderRadius: 24, overflow: 'hidden', backgroundColor: colors.blueGrey[300] },
  picture: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  placeholder: { opacity: 0.4, transform: [{ scale: 0.75 }] },
  chip: { position: 'absolute', left: 12, right: 12, top: 10, pointerEvents: 'box-none' },
});
