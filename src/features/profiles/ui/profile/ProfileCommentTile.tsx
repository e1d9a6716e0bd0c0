import { StyleSheet, View } from 'react-native';
import type { ImageName } from 'ombrel_ui_components/src/assets/images';
import { OmbrelImageAsset } from 'ombrel_ui_components/src/assets/OmbrelImageAsset';
import { OmbrelPressable } from 'ombrel_ui_components/src/buttons/OmbrelPressable';
import { CommentMediaPreview } from 'ombrel_ui_components/src/comments/CommentMediaPreview';
import { textWithoutGifLink } from 'ombrel_ui_components/src/comments/gifLink';
import { DeletedPostNotice } from 'ombrel_ui_components/src/notices/DeletedNotice';
import { scoreOf } from 'ombrel_ui_components/src/posts/postShapes';
import { VerifiedMark } from 'ombrel_ui_components/src/signs/VerifiedMark';
import { formatCompactCount } from 'ombrel_ui_components/src/text/formatCompactCount';
import { OmbrelText } from 'ombrel_ui_components/src/text/OmbrelText';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import type { Id } from '../../../../core/paging';
import { useStrings } from '../../../../localization/strings';
import { useTimeAgo } from '../../../../localization/useTimeAgo';
import { useCircle } from '../../../circles/domain/CircleStore';
import type { PlaceInThread } from '../../../comments/domain/comment';
import { useComment } from '../../../comments/domain/CommentStore';
import type { Post, PostContent } from '../../../posts/domain/post';
import { usePost } from '../../../posts/domain/PostStore';

interface Props {
  commentId: Id;
  postId: Id;
  onOpen: (post: Post, comment: PlaceInThread) => void;
}

/** A user's comment, below the title of its post. */
export function ProfileCommentTile({ commentId, postId, onOpen }: Props) {
  const comment = useComment(commentId);
  const post = usePost(postId);
  const circle = useCircle(post?.circleId ?? '');
  const time = useTimeAgo(comment?.createdAt ?? '');
  if (!comment || !post) return null;
  const text = textWithoutGifLink(comment.text);
  const details = [time, formatCompactCount(scoreOf(comment.reactions))];
  return (
    <OmbrelPressable onTap={() => onOpen(post, comment)} style={styles.tile}>
      {post.deleted ? <DeletedPostNotice /> : <PostTitle content={post.content} />}
      <View style={styles.line}>
        {circle && (
          <>
            <OmbrelText
              variant="regular14"
              color={colors.blueGrey[600]}
              numberOfLines={1}
              style={styles.shrinks}
            >
              {`c/${circle.name}`}
            </OmbrelText>
            {circle.isVerified && <VerifiedMark size={14} look="blue" color="#BAC2CF" />}
          </>
        )}
        <OmbrelText variant="regular14" color={colors.blueGrey[600]}>
          {`${circle ? '• ' : ''}${details.filter(Boolean).join(' • ')}`}
        </OmbrelText>
        <OmbrelImageAsset name="assets/images/vibe_check_icon.webp" width={9} height={9} />
      </View>
      {text !== '' && (
        <OmbrelText variant="regular14" color={colors.blueGrey[700]} numberOfLines={7}>
          {text}
        </OmbrelText>
      )}
      <CommentMediaPreview comment={comment} />
    </OmbrelPressable>
  );
}

const icons: Partial<Record<PostContent['type'], ImageName>> = {
  IMAGE: 'assets/images/post_type_image_icon.webp',
  VIDEO: 'assets/images/post_type_video_icon.webp',
  POLL: 'assets/images/post_type_text_icon.webp',
};

function PostTitle({ content }: { content: PostContent }) {
  const texts = useStrings();
  const icon = icons[content.type];
  const titles = {
    TEXT: content.type === 'TEXT' ? content.text : '',
    IMAGE: texts.imagePostLabel,
    VIDEO: texts.videoPostLabel,
    LINK: texts.linkPostLabel,
    POLL: (content.type === 'POLL' && content.question) || texts.pollPostLabel,
  };
  return (
    <View style={styles.line}>
      {icon && <OmbrelImageAsset name={icon} width={16} color={colors.blueGrey[900]} />}
      <OmbrelText variant="regular16" color={colors.blueGrey[900]} numberOfLines={1} style={styles.shrinks}>
        {titles[content.type]}
      </OmbrelText>
    </View>
  );
}

const styles = StyleSheet.create({
  tile: { paddingVertical: 16, gap: 4 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  shrinks: { flexShrink: 1 },
});
