import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { PlainView } from 'ombrel_ui_components/src/layout/PlainView';
import { FullTextReader } from 'ombrel_ui_components/src/posts/FullTextReader';
import { TextPostCard } from 'ombrel_ui_components/src/posts/TextPostCard';
import { PostAuthor } from './PostAuthor';
import { PostFrame } from './PostFrame';
import type { PostViewProps } from './postViewProps';
import { TextPostWithComments } from './TextPostWithComments';

/** A text post: a card in the feed, full screen with comments in the viewer. */
export function TextPostView(props: PostViewProps) {
  return props.shownIn === 'feed' ? <TextCard {...props} /> : <TextPostWithComments {...props} />;
}

/** The text on its colored gradient or, after a tap, in full to read. */
function TextCard(props: PostViewProps) {
  const { post, presenter } = props;
  const [openText, setOpenText] = useState('');
  if (post.content.type !== 'TEXT') return null;
  const { text, more, color } = post.content;
  const author = <PostAuthor post={post} presenter={presenter} overlay="light" />;
  const card = { color, onDoubleTap: presenter.doubleTap };
  return (
    <PostFrame {...props} hidesComments={openText !== ''}>
      {openText ? (
        <FullTextReader text={openText} onCollapse={() => setOpenText('')} />
      ) : (
        <PlainView style={styles.cards}>
          <TextPostCard {...card} text={text} header={author} onExpand={() => setOpenText(text)} />
          {more !== '' && <TextPostCard {...card} text={more} onExpand={() => setOpenText(more)} />}
        </PlainView>
      )}
    </PostFrame>
  );
}

const styles = StyleSheet.create({ cards: { flexShrink: 1, paddingHorizontal: 16, gap: 12 } });
