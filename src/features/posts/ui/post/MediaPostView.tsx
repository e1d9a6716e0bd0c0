import { StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { PlainView } from 'ombrel_ui_components/src/layout/PlainView';
import { GradientShade } from 'ombrel_ui_components/src/images/GradientShade';
import { readingColumn } from 'ombrel_ui_components/src/layout/readingColumn';
import { ExpandableCaption } from 'ombrel_ui_components/src/posts/ExpandableCaption';
import { openLinkInText } from '../../../../core/navigation/openLinkInText';
import { CommentsOverPicture } from '../../../comments/ui/shared/CommentPreviews';
import type { Post } from '../../domain/post';
import { PostActions, VerticalPostActions } from './PostActions';
import { PostAuthor } from './PostAuthor';
import { PostCircle } from './PostCircle';
import { PostMedia } from './PostMedia';
import type { PostViewProps } from './postViewProps';

/** A picture or a video: a card in the feed, full screen in the viewer. */
export function MediaPostView(props: PostViewProps) {
  return props.shownIn === 'feed' ? <MediaCard {...props} /> : <FullScreenMedia {...props} />;
}

function MediaCard({ post, presenter, topInset, onOpen }: PostViewProps) {
  return (
    <PlainView style={[styles.page, readingColumn, { paddingTop: topInset }]}>
      <PlainView style={styles.card}>
        <PostMedia
          post={post}
          presenter={presenter}
          isCard
          onOpen={onOpen}
          muteButton={{ right: 16, bottom: 97 }}
        />
        <GradientShade look="caption" />
        <PlainView style={styles.circle}>
          <PostCircle circleId={post.circleId} onTap={presenter.openCircle} onJoin={presenter.join} />
        </PlainView>
        <PlainView style={styles.cardText}>
          <Caption post={post} maxLines={2} />
          <PlainView style={styles.author}>
            <PostAuthor post={post} presenter={presenter} isCredit />
          </PlainView>
        </PlainView>
      </PlainView>
      <PostActions post={post} presenter={presenter} overlay="dark" style={styles.actions} />
    </PlainView>
  );
}

function FullScreenMedia({ post, presenter, topInset }: PostViewProps) {
  const { bottom } = useSafeAreaInsets();
  return (
    <PlainView style={[styles.page, styles.dark]}>
      <PostMedia
        post={post}
        presenter={presenter}
        muteButton={{ right: 16, top: topInset + 12 }}
        bottom={bottom}
      />
      <GradientShade look="bar" />
      <GradientShade look="caption" />
      <PlainView
        style={[styles.overlay, { bottom: bottom + (post.content.type === 'VIDEO' ? controlsHeight : 16) }]}
      >
        <PlainView style={styles.bottomRow}>
          <PlainView style={styles.text}>
            <CommentsOverPicture post={post} />
            <PlainView style={styles.author}>
              <PostAuthor post={post} presenter={presenter} />
            </PlainView>
            <Caption post={post} maxLines={3} />
          </PlainView>
          <VerticalPostActions post={post} presenter={presenter} />
        </PlainView>
      </PlainView>
    </PlainView>
  );
}

function Caption({ post: { content }, maxLines }: { post: Post; maxLines: number }) {
  const caption = content.type === 'IMAGE' || content.type === 'VIDEO' ? content.text : '';
  if (caption === '') return null;
  return <ExpandableCaption text={caption} maxLines={maxLines} onLinkTap={openLinkInText} hasShadow />;
}

/** The height of the video controls, with some space above them. */
const controlsHeight = 64;

/**
 * Ends the background just inside the card's edge. Otherwise, browsers show a dark line at the round corners of a bright
 * picture.
 */
const insideEdge = {
  padding: 1,
  // Without the prefix, react-native-web drops it.
  WebkitBackgroundClip: 'content-box',
} as object;

const styles = StyleSheet.create({
  page: { flex: 1 },
  dark: { backgroundColor: '#000000' },
  card: {
    flex: 1,
    marginHorizontal: 16,
    borderRadius: 16,
    overflow: 'hidden',
    backgroundColor: '#000000',
    ...insideEdge,
  },
  circle: {
    position: 'absolute',
    top: 16,
    left: 0,
    right: 0,
    alignItems: 'center',
    pointerEvents: 'box-none',
  },
  cardText: { position: 'absolute', left: 0, right: 0, bottom: 16, gap: 8, pointerEvents: 'box-none' },
  actions: { paddingHorizontal: 22, paddingVertical: 14 },
  overlay: { position: 'absolute', left: 0, right: 0, pointerEvents: 'box-none' },
  bottomRow: {
    ...readingColumn,
    flexDirection: 'row',
    alignItems: 'flex-end',
    paddingRight: 12,
    pointerEvents: 'box-none',
  },
  text: { flex: 1, gap: 8, pointerEvents: 'box-none' },
  author: { paddingHorizontal: 16, pointerEvents: 'box-none' },
});
