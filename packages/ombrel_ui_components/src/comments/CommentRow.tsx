import { StyleSheet } from 'react-native';
import { PlainView } from '../layout/PlainView';
import { PersonAvatar } from '../avatars/PersonAvatar';
import { useUiTexts } from '../OmbrelUiProvider';
import { scoreOf, type PostOverlayTheme } from '../posts/postShapes';
import { OmbrelListTile } from '../rows/OmbrelListTile';
import { IconCountChip } from '../signs/IconCountChip';
import { VerifiedMark } from '../signs/VerifiedMark';
import { colors } from '../theme/colors';
import { strongTextShadow } from '../theme/textShadows';
import type { CommentSummary } from './commentShapes';

export type CommentRowActions<C> = {
  onLike?: (comment: C) => void;
  onReply?: (comment: C) => void;
  onTap?: (comment: C) => void;
  onDoubleTap?: (comment: C) => void;
  onLongPress?: (comment: C) => void;
  onAuthorTap?: (authorId: string) => void;
};

type Props<C> = CommentRowActions<C> & {
  comment: C;
  /** Limits the text and makes the row smaller, for lists below a post. */
  maxLines?: number;
  /** `light` for use on top of a picture. */
  overlay?: PostOverlayTheme;
};

/** A comment in a row, with the number of its replies and likes at the end. */
export function CommentRow<C extends CommentSummary>(props: Props<C>) {
  const { comment, maxLines, overlay = 'dark', onLike, onReply, onTap, onDoubleTap, onLongPress } = props;
  const { author, text, reactions, repliesCount } = comment;
  const { like, reply } = useUiTexts();
  const isLight = overlay === 'light';
  const isLiked = reactions.mine === 'like';
  const color = isLight ? colors.grey[100] : colors.grey[600];
  const shadow = isLight && strongTextShadow;
  return (
    <PlainView style={styles.row}>
      <PersonAvatar
        person={author}
        size={maxLines ? 24 : 40}
        backgroundColor={colors.teal[500]}
        label={author.username}
        onTap={props.onAuthorTap && (() => props.onAuthorTap!(author.id))}
      />
      <OmbrelListTile
        title={`@${author.username}`}
        titleMaxLines={1}
        titleStyle={[styles.name, { color: isLight ? colors.grey[100] : '#00000099' }, shadow]}
        titleBadge={author.isVerified && <VerifiedMark size={14} />}
        subtitle={text}
        subtitleStyle={[styles.text, isLight && { color: colors.grey[100] }, shadow]}
        subtitleMaxLines={maxLines ?? 0}
        onTap={onTap && (() => onTap(comment))}
        onDoubleTap={onDoubleTap && (() => onDoubleTap(comment))}
        onLongPress={onLongPress && (() => onLongPress(comment))}
        style={styles.tile}
        trailing={
          <PlainView style={styles.counts}>
            {onReply && (
              <IconCountChip
                label={reply}
                icon="assets/images/undo.webp"
                count={repliesCount}
                color={color}
                onTap={() => onReply(comment)}
              />
            )}
            {onLike && (
              <IconCountChip
                label={like}
                icon={likeIcons[overlay][isLiked ? 'on' : 'off']}
                count={scoreOf(reactions)}
                isOn={isLiked}
                color={color}
                iconColor={isLiked ? likeIcons[overlay].color : color}
                onTap={() => onLike(comment)}
              />
            )}
          </PlainView>
        }
      />
    </PlainView>
  );
}

/** The like button shows an arrow, as below a post. On top of a picture, a heart is easier to recognize. */
const likeIcons = {
  dark: {
    off: 'assets/images/like_outlined.webp',
    on: 'assets/images/arrowCircleUpBlue.webp',
    color: colors.blue[600],
  },
  light: {
    off: 'assets/images/favorite.webp',
    on: 'assets/images/heart_bold.webp',
    color: colors.red[500],
  },
} as const;

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  tile: { flex: 1, paddingHorizontal: 0 },
  name: { fontSize: 12, lineHeight: 14.4, fontWeight: '400' },
  text: { fontSize: 14, lineHeight: 16.8 },
  counts: { flexDirection: 'row', gap: 16 },
});
