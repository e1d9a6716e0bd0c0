import { StyleSheet } from 'react-native';
import { PlainView } from '../layout/PlainView';
import { PostActionButton } from './PostActionButton';
import { usePostActions, type PostActionsProps } from './usePostActions';

/** The same buttons as in `PostActionBar`, in a column next to a full-screen picture. */
export function PostActionRail(props: PostActionsProps) {
  const { like, dislike, comments, share, save } = usePostActions(props);
  return (
    <PlainView style={styles.rail}>
      <PlainView style={styles.votes}>
        <PostActionButton {...like} isVertical />
        <PostActionButton {...dislike} isVertical />
      </PlainView>
      <PostActionButton {...comments} isVertical asset="assets/images/chat_outlined.webp" />
      <PostActionButton {...share} isVertical asset="assets/images/send_outlined.webp" />
      {save && <PostActionButton {...save} isVertical />}
    </PlainView>
  );
}

const styles = StyleSheet.create({
  rail: { alignItems: 'center', gap: 24 },
  votes: {
    paddingHorizontal: 4,
    paddingVertical: 4,
    gap: 6,
    borderRadius: 100,
    backgroundColor: '#FFFFFF33',
  },
});
