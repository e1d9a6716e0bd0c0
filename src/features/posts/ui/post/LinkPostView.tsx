import { StyleSheet } from 'react-native';
import { PlainView } from 'ombrel_ui_components/src/layout/PlainView';
import { LinkPreviewCard } from 'ombrel_ui_components/src/posts/LinkPreviewCard';
import { openLinkInText } from '../../../../core/navigation/openLinkInText';
import { PostAuthor } from './PostAuthor';
import { PostFrame } from './PostFrame';
import type { PostViewProps } from './postViewProps';

/** A link post, with a preview of the linked page. */
export function LinkPostView(props: PostViewProps) {
  const { post, presenter } = props;
  if (post.content.type !== 'LINK') return null;
  return (
    <PostFrame {...props}>
      <PlainView style={styles.post}>
        <PostAuthor post={post} presenter={presenter} />
        <LinkPreviewCard {...post.content} onTap={openLinkInText} onDoubleTap={presenter.doubleTap} />
      </PlainView>
    </PostFrame>
  );
}

const styles = StyleSheet.create({ post: { flexShrink: 1, paddingHorizontal: 16, gap: 16 } });
