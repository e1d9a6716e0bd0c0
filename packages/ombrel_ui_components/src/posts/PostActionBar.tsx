import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native';
import { PlainView } from '../layout/PlainView';
import { PostActionButton } from './PostActionButton';
import { usePostActions, type PostActionsProps } from './usePostActions';

/** The action buttons of a post, in a row below it. */
export function PostActionBar({ style, ...rest }: PostActionsProps & { style?: StyleProp<ViewStyle> }) {
  const { like, dislike, comments, share, save } = usePostActions(rest);
  return (
    <PlainView style={[styles.bar, style]}>
      <PlainView style={styles.votes}>
        <PostActionButton {...like} gap={8} />
        <PostActionButton {...dislike} />
      </PlainView>
      <PostActionButton {...comments} asset="assets/images/chat_bubble_icon.webp" />
      <PostActionButton {...share} asset="assets/images/share_circle_icon.webp" />
      {save && <PostActionButton {...save} />}
    </PlainView>
  );
}

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  votes: { flexDirection: 'row', alignItems: 'center', gap: 8 },
});
