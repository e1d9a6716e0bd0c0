import { StyleSheet, View } from 'react-native';
import { PostContentView, type PostContentViewProps } from '../posts/PostContentView';
import { PostHeader } from '../posts/PostHeader';
import { postOverlayTheme, type Post } from '../posts/postShapes';
import { OmbrelText } from '../text/OmbrelText';
import { colors } from '../theme/colors';
import { ThreadLine } from './threadLines';

type Props = Omit<PostContentViewProps, 'post'> & { post: Post; time?: string; onAuthorTap?: () => void };

/** The post that the user is commenting on, shown above the text field. */
export function ReplyContextPost({ post, time, onAuthorTap, ...content }: Props) {
  const isMedia = postOverlayTheme(post) === 'light';
  const question = post.content.type === 'POLL' ? post.content.question : '';
  return (
    <View style={styles.post}>
      <PostHeader post={post} time={time} onAuthorTap={onAuthorTap} overlay="dark" />
      <View style={styles.body}>
        <View>
          <ThreadLine color={colors.blueGrey[400]} width={1.5} />
        </View>
        <View style={[styles.content, isMedia && styles.media]}>
          {question !== '' && (
            <OmbrelText variant="semiBold18" color={colors.blueGrey[800]} style={styles.question}>
              {question}
            </OmbrelText>
          )}
          <PostContentView post={post} captionColor={isMedia ? colors.grey[100] : undefined} {...content} />
        </View>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  post: { paddingHorizontal: 12 },
  // Aligns the line with the center of the author's picture.
  body: { flexDirection: 'row', paddingHorizontal: 18, gap: 12 },
  content: {
    flexGrow: 1,
    flexShrink: 1,
    marginTop: 8,
    marginBottom: 32,
    borderRadius: 16,
    overflow: 'hidden',
  },
  media: { backgroundColor: '#000000' },
  question: { paddingHorizontal: 16 },
});
