'use no memo';

import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { OmbrelImageAsset } from '../src/assets/OmbrelImageAsset';
import { OmbrelTextButton } from '../src/buttons/OmbrelTextButton';
import { CommentActionSheet } from '../src/comments/CommentActionSheet';
import { CommentAuthorBadge } from '../src/comments/CommentAuthorBadge';
import { CommentMediaPreview } from '../src/comments/CommentMediaPreview';
import { CommentPageList } from '../src/comments/CommentPageList';
import { CommentPreviewList } from '../src/comments/CommentPreviewList';
import { CommentPreviewRow } from '../src/comments/CommentPreviewRow';
import { CommentRow } from '../src/comments/CommentRow';
import type { Comment } from '../src/comments/commentShapes';
import { CommentsStrip } from '../src/comments/CommentsStrip';
import { PinnedCommentChangeDialog } from '../src/comments/PinnedCommentChangeDialog';
import { ReplyBar } from '../src/comments/ReplyBar';
import { ReplyContextPost } from '../src/comments/ReplyContextPost';
import { ReplyCurveConnector } from '../src/comments/threadLines';
import { GradientShade } from '../src/images/GradientShade';
import { colors } from '../src/theme/colors';
import { photo, widePhoto } from './photo';
import { useSamplePost } from './samplePosts';
import { useSamples } from './samples';
import { Stage } from './Stage';

const nothing = () => {};
const TIME = '3 hours ago';

function useComments(): Comment[] {
  const { person } = useSamples();
  const texts = [
    'Same here! The night belongs to those who are awake, and the morning to those who were asleep in time.',
    'No.',
    'Good point 🌙',
    'I would rather sleep',
  ];
  return texts.map((text, index) => ({
    id: String(index),
    author: { id: 'anna', username: person, profileImage: photo, isVerified: index === 0 },
    text,
    reactions: { mine: index === 1 ? 'like' : 'none', likes: 3, dislikes: index === 2 ? 5 : 0 },
    repliesCount: index * 4,
    deleted: false,
    attachments: index === 0 ? [{ url: widePhoto }, { url: photo }, { url: photo }] : [],
  }));
}

const actions = {
  onLike: nothing,
  onReply: nothing,
  onTap: nothing,
  onDoubleTap: nothing,
  onLongPress: nothing,
  onAuthorTap: nothing,
};

export function Comments() {
  const comments = useComments();
  const first = comments[0]!;
  const [height, setHeight] = useState(100);
  return (
    <ScrollView>
      <Stage title="Comments under a post">
        <CommentPreviewList comments={comments} availableHeight={height} {...actions} />
        <OmbrelTextButton title="more or less room" onTap={() => setHeight(height === 100 ? 500 : 100)} />
        <CommentRow comment={first} {...actions} />
        <CommentRow comment={first} />
      </Stage>
      <View style={styles.picture}>
        <OmbrelImageAsset name="assets/images/welcome_circle_4.webp" fit="cover" style={styles.background} />
        <GradientShade look="bottom" />
        <CommentsStrip comments={comments} {...actions} />
      </View>
      <Stage title="On the post’s own page, one highlighted">
        <View style={styles.list}>
          <CommentPageList
            list={{ items: comments, pageInfo: { hasNextPage: false, needsRetry: false } }}
            onLoadMore={async () => {}}
            highlightedId="1"
            renderComment={(comment, highlight) => (
              <View style={{ backgroundColor: highlight }}>
                <CommentRow comment={comment} maxLines={1} />
              </View>
            )}
          />
        </View>
      </Stage>
      <Stage title="Replying">
        <ReplyBar replyTo={first} onClose={nothing} />
        <CommentPreviewRow comment={first} time={TIME} onAuthorTap={nothing} />
        <ReplyContextPost post={useSamplePost()} time={TIME} onPollVote={nothing} />
        <View style={styles.row}>
          <CommentAuthorBadge />
          <ReplyCurveConnector color={colors.grey[500]} />
        </View>
        <CommentMediaPreview comment={first} />
      </Stage>
      <Stage title="Sheets">
        <View style={styles.sheet}>
          <CommentActionSheet
            isLiked={false}
            onReply={nothing}
            onDelete={nothing}
            onLike={nothing}
            onShare={nothing}
            onCancel={nothing}
          />
        </View>
        <View style={styles.sheet}>
          <CommentActionSheet
            isLiked
            onReport={nothing}
            onReply={nothing}
            onDelete={nothing}
            onUnpin={nothing}
            onLike={nothing}
            onShare={nothing}
            onCancel={nothing}
          >
            <CommentRow comment={first} />
          </CommentActionSheet>
        </View>
        <View style={styles.sheet}>
          <PinnedCommentChangeDialog onConfirm={nothing} onCancel={nothing}>
            <CommentRow comment={first} />
          </PinnedCommentChangeDialog>
        </View>
      </Stage>
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  picture: { height: 160 },
  background: { ...StyleSheet.absoluteFill, width: '100%', height: '100%' },
  list: { height: 180 },
  row: { flexDirection: 'row', gap: 12 },
  // As wide as the screen, like in the app.
  sheet: { backgroundColor: colors.grey[100], borderRadius: 16, marginHorizontal: -16 },
});
