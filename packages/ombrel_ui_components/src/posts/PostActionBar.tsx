import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { PostActionButton } from './PostActionButton';
import { usePostActions, type PostActionsProps } from './usePostActions';

/** What people can do with a post, in a row below it. */
export function PostActionBar({ style, ...rest }: PostActionsProps & { style?: StyleProp<ViewStyle> }) {
  const { like, dislike, comments, share, save } = usePostActions(rest);
  return (
    <View style={[styles.bar, style]}>
      <View style={styles.votes}>
        <PostActionButton {...like} gap={8} />
        <PostActionButton {...dislike} />
      </View>
      <PostActionButton {...comments} asset="assets/images/chat_bubble_icon.webp" />
      <PostActionButton {...share} asset="assets/images/share_circle_icon.webp" />
      {save && <PostActionButton {...save} />}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  votes: { flexDirection: 'row', alignItems: 'center', gap: 8 },
});
