import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { visuallyHidden } from 'ombrel_ui_components/src/focus/visuallyHidden';
import { PlainView } from 'ombrel_ui_components/src/layout/PlainView';
import { OmbrelImageAsset } from 'ombrel_ui_components/src/assets/OmbrelImageAsset';
import { PersonAvatar } from 'ombrel_ui_components/src/avatars/PersonAvatar';
import { MaybePressable } from 'ombrel_ui_components/src/buttons/MaybePressable';
import { CommentAuthorBadge } from 'ombrel_ui_components/src/comments/CommentAuthorBadge';
import { CommentMediaPreview } from 'ombrel_ui_components/src/comments/CommentMediaPreview';
import { textWithoutGifLink } from 'ombrel_ui_components/src/comments/gifLink';
import { VerifiedMark } from 'ombrel_ui_components/src/signs/VerifiedMark';
import { OmbrelExpandableText } from 'ombrel_ui_components/src/text/OmbrelExpandableText';
import { OmbrelText } from 'ombrel_ui_components/src/text/OmbrelText';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import { openLinkInText } from '../../../../core/navigation/openLinkInText';
import { useStrings } from '../../../../localization/strings';
import { useTimeAgo } from '../../../../localization/useTimeAgo';
import { openUserProfile } from '../../../profiles/domain/openUserProfile';
import type { Comment } from '../../domain/comment';

interface Props {
  comment: Comment;
  /** The author also wrote the post. */
  isCreator?: boolean;
  isPinned?: boolean;
  /** The author of the parent comment, for screen readers. Other users see the indent. */
  parentAuthor?: string;
  /** Shown at the end of the first line. */
  options?: ReactNode;
  /** The buttons below the comment. */
  children?: ReactNode;
}

export function CommentView({ comment, isCreator, isPinned, parentAuthor, options, children }: Props) {
  const { author, text, createdAt, deleted } = comment;
  const texts = useStrings();
  const time = useTimeAgo(createdAt);
  const openAuthor = deleted ? undefined : () => void openUserProfile(author.id);
  const shownText = deleted ? texts.commentDeletedMessage : textWithoutGifLink(text);
  return (
    <PlainView style={styles.comment}>
      {deleted ? (
        <PlainView style={styles.deletedAvatar}>
          <OmbrelImageAsset name="assets/images/warning_outlined.webp" width={17} color={colors.grey[600]} />
        </PlainView>
      ) : (
        <MaybePressable pointerOnly onTap={openAuthor} hitSlop={8} style={styles.picture}>
          <PersonAvatar person={author} size={avatarSize} />
        </MaybePressable>
      )}
      <PlainView style={styles.content}>
        <PlainView style={styles.head}>
          <PlainView style={styles.names}>
            <MaybePressable onTap={openAuthor} hitSlop={6} style={styles.author}>
              <OmbrelText variant="medium14" color={colors.grey[800]} numberOfLines={1} style={styles.name}>
                {deleted ? texts.commentDeleted : `@${author.username}`}
              </OmbrelText>
              {!deleted && author.isVerified && <VerifiedMark size={14} />}
            </MaybePressable>
            {parentAuthor !== undefined && (
              <OmbrelText variant="regular12" style={visuallyHidden}>
                {`${texts.inResponseTo} ${parentAuthor}`}
              </OmbrelText>
            )}
            {time !== '' && (
              <OmbrelText variant="regular12" color={colors.grey[600]}>
                {`• ${time}`}
              </OmbrelText>
            )}
            {!deleted && isCreator && <CommentAuthorBadge />}
            {isPinned && (
              <PlainView style={styles.pinned}>
                <OmbrelImageAsset name="assets/images/pinned_comment.webp" width={14} />
                <OmbrelText variant="regular12" color={colors.blue[600]}>
                  {texts.pinnedComment}
                </OmbrelText>
              </PlainView>
            )}
          </PlainView>
          {options}
        </PlainView>
        {shownText !== '' && (
          <OmbrelExpandableText
            variant="regular14"
            color={deleted ? colors.grey[600] : colors.grey[800]}
            text={shownText}
            onLinkTap={openLinkInText}
            style={styles.text}
          />
        )}
        <CommentMediaPreview comment={comment} label={texts.pictureLabel} />
        {children}
      </PlainView>
    </PlainView>
  );
}

export const avatarSize = 24;

const styles = StyleSheet.create({
  comment: { flexDirection: 'row', gap: 8 },
  deletedAvatar: {
    width: avatarSize,
    height: avatarSize,
    borderRadius: avatarSize / 2,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.grey[300],
  },
  // Otherwise, the touch area would be as high as the whole comment.
  picture: { alignSelf: 'flex-start' },
  content: { flex: 1, gap: 6 },
  head: { flexDirection: 'row', gap: 5 },
  names: {
    flex: 1,
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    minHeight: avatarSize,
    columnGap: 4,
  },
  author: { flexDirection: 'row', alignItems: 'center', maxWidth: '100%', gap: 4 },
  name: { flexShrink: 1 },
  pinned: { flexDirection: 'row', alignItems: 'center', gap: 4, marginLeft: 4 },
  text: { lineHeight: 19 },
});
