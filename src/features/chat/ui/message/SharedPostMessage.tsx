import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { OmbrelImageAsset } from 'ombrel_ui_components/src/assets/OmbrelImageAsset';
import { OmbrelImageOrEmojiAvatar } from 'ombrel_ui_components/src/avatars/OmbrelImageOrEmojiAvatar';
import { imageForUrl } from 'ombrel_ui_components/src/images/imageSource';
import { MissingPicture } from 'ombrel_ui_components/src/images/MissingPicture';
import { OmbrelImageView } from 'ombrel_ui_components/src/images/OmbrelImageView';
import { TwoAnswerPoll } from 'ombrel_ui_components/src/polls/TwoAnswerPoll';
import { LinkPreviewCard } from 'ombrel_ui_components/src/posts/LinkPreviewCard';
import { circleAvatarProps } from 'ombrel_ui_components/src/posts/postShapes';
import { OmbrelText } from 'ombrel_ui_components/src/text/OmbrelText';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import type { Id } from '../../../../core/paging';
import { useStore } from '../../../../core/state/useStore';
import { locate } from '../../../../dependency_injection/locator';
import { useStrings } from '../../../../localization/strings';
import { useCircle } from '../../../circles/domain/CircleStore';
import { openPost } from '../../../posts/domain/openPost';
import type { Post } from '../../../posts/domain/post';
import { usePost } from '../../../posts/domain/PostStore';
import { MissingPosts } from '../../domain/MissingPosts';
import { MessageBubble, type MessageProps } from './MessageBubble';
import { MessageText } from './MessageText';
import { PressableInMessage } from './MessageTouch';
import { MessageWithoutBubble } from './MessageWithoutBubble';

/** A shared post, below the sender's own text. A tap opens the post. */
export function SharedPostMessage({ postId, ...props }: MessageProps & { postId: Id }) {
  const { item } = props;
  return (
    <MessageWithoutBubble item={item}>
      {item.message.content.trim() !== '' && (
        <MessageBubble {...props} item={{ ...item, isFirst: false }} style={styles.text}>
          <MessageText item={item} />
        </MessageBubble>
      )}
      <SharedPost postId={postId} />
    </MessageWithoutBubble>
  );
}

function SharedPost({ postId }: { postId: Id }) {
  const post = usePost(postId);
  const isMissing = useStore(locate(MissingPosts)).includes(postId);
  const { postNoLongerAvailable } = useStrings();
  if (!post && !isMissing) return <View aria-busy style={[styles.frame, styles.card, styles.loading]} />;
  if (!post || post.deleted) {
    return (
      <View style={styles.frame}>
        <OmbrelText variant="regular14" color={colors.blueGrey[800]}>
          {postNoLongerAvailable}
        </OmbrelText>
      </View>
    );
  }
  return (
    <PressableInMessage onTap={() => void openPost(post.id)} style={[styles.frame, styles.card]}>
      <Header post={post} />
      <Content post={post} />
    </PressableInMessage>
  );
}

function Header({ post: { author, circleId } }: { post: Post }) {
  const circle = useCircle(circleId);
  return (
    <View style={styles.header}>
      {circle && <OmbrelImageOrEmojiAvatar {...circleAvatarProps(circle)} size={32} />}
      <View style={styles.names}>
        {circle && (
          <OmbrelText variant="medium14" color={colors.blueGrey[600]} numberOfLines={2}>
            {circle.name}
          </OmbrelText>
        )}
        <OmbrelText variant="regular14" color={colors.blueGrey[600]} numberOfLines={2}>
          @{author.username}
        </OmbrelText>
      </View>
    </View>
  );
}

function Content({ post: { content } }: { post: Post }) {
  const { width } = useWindowDimensions();
  const scale = Math.min(width, 430) / 375;
  switch (content.type) {
    case 'TEXT':
      return <PostText text={content.text} />;
    case 'IMAGE':
      return (
        <>
          <PostText text={content.text} />
          <OmbrelImageView
            source={imageForUrl(content.url)}
            fallback={<MissingPicture />}
            style={[styles.media, styles.picture]}
          />
        </>
      );
    case 'VIDEO':
      return (
        <View style={[styles.media, { width: 164 * scale, height: 220 * scale }]}>
          <OmbrelImageView source={imageForUrl(content.thumbnailUrl)} />
          <View style={styles.middle}>
            <OmbrelImageAsset name="assets/images/chat_post_play.webp" width={48} />
          </View>
        </View>
      );
    case 'LINK':
      return <LinkPreviewCard {...content} height={120} cornerRadius={8} />;
    case 'POLL':
      return (
        <>
          <PostText text={content.question} />
          <View style={[styles.untouchable, { height: 188 * scale }]}>
            <TwoAnswerPoll poll={content} hasRoundCorners />
          </View>
        </>
      );
  }
}

function PostText({ text }: { text: string }) {
  if (text === '') return null;
  return (
    <OmbrelText variant="regular14" color={colors.grey[800]} numberOfLines={8}>
      {text}
    </OmbrelText>
  );
}

const styles = StyleSheet.create({
  text: { padding: 10 },
  frame: {
    maxWidth: '100%',
    padding: 14,
    borderWidth: 1,
    borderRadius: 16,
    borderColor: colors.blueGrey[300],
    backgroundColor: colors.grey[100],
  },
  card: { width: 258, gap: 12 },
  loading: { height: 120, backgroundColor: colors.grey[200] },
  header: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  names: { flexShrink: 1 },
  media: { borderRadius: 8, overflow: 'hidden', maxWidth: '100%' },
  picture: { height: 180 },
  middle: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  untouchable: { pointerEvents: 'none' },
});
