import { StyleSheet, useWindowDimensions } from 'react-native';
import { PlainView } from '../layout/PlainView';
import { OmbrelImageAsset } from '../assets/OmbrelImageAsset';
import { OmbrelImageOrEmojiAvatar } from '../avatars/OmbrelImageOrEmojiAvatar';
import { MaybePressable } from '../buttons/MaybePressable';
import { OmbrelPressable } from '../buttons/OmbrelPressable';
import { readingColumn } from '../layout/readingColumn';
import { useUiTexts } from '../OmbrelUiProvider';
import { circleAvatarProps, type Circle } from '../posts/postShapes';
import { ScrollingText } from '../text/ScrollingText';
import { colors } from '../theme/colors';

export type CirclePillProps = {
  circle: Pick<Circle, 'name' | 'image' | 'imageFile' | 'isVerified' | 'iJoined'>;
  onTap?: () => void;
  /** Adds a join button if the user isn't in the circle yet. */
  onJoin?: () => void;
  isBordered?: boolean;
};

/**
 * The name's minimum width is a fifth of the column's width, but never more than this. Otherwise a short name would
 * leave a gap in a wide window.
 */
const minNameWidthLimit = 80;

/** Shows which circle something belongs to. Can be used on top of pictures. */
export function CirclePill({ circle, onTap, onJoin, isBordered }: CirclePillProps) {
  const columnWidth = Math.min(useWindowDimensions().width, readingColumn.maxWidth);
  const { join } = useUiTexts();
  const { name, isVerified, iJoined } = circle;
  const canJoin = onJoin && !iJoined;
  return (
    <PlainView style={[styles.pill, isBordered && styles.bordered]}>
      <MaybePressable onTap={onTap} hitSlop={7} style={styles.circle}>
        <OmbrelImageOrEmojiAvatar
          {...circleAvatarProps(circle)}
          size={24}
          emojiSize={12}
          backgroundColor={colors.blueGrey[300]}
          isVerified={isVerified}
        />
        <PlainView
          // Next to the join button, the name may be narrower.
          style={[
            styles.name,
            {
              minWidth: canJoin ? 0 : Math.min(columnWidth * 0.2, minNameWidthLimit),
              maxWidth: columnWidth * 0.5,
            },
          ]}
        >
          <ScrollingText variant="medium14" text={name} />
        </PlainView>
      </MaybePressable>
      {canJoin && (
        <OmbrelPressable label={`${join}: ${name}`} onTap={onJoin} hitSlop={12}>
          <OmbrelImageAsset name="assets/images/join_circle.webp" width={18} color={colors.grey[900]} />
        </OmbrelPressable>
      )}
    </PlainView>
  );
}

const styles = StyleSheet.create({
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-start',
    maxWidth: '100%',
    gap: 6,
    padding: 4,
    paddingRight: 8,
    borderRadius: 100,
    backgroundColor: colors.grey[100],
  },
  bordered: { borderWidth: 1, borderColor: colors.grey[900] },
  circle: { flexDirection: 'row', alignItems: 'center', flexShrink: 1, gap: 6 },
  name: { flexShrink: 1 },
});
