import { useState } from 'react';
import { FullTextReader } from 'ombrel_ui_components/src/posts/FullTextReader';
import { TextPostFullView } from 'ombrel_ui_components/src/posts/TextPostFullView';
import { PostAuthor } from './PostAuthor';
import { PostFrame } from './PostFrame';
import type { PostViewProps } from './postViewProps';

/** A text on its gradient, or to read in full. */
export function TextPostView(props: PostViewProps) {
  const { post, presenter } = props;
  const [openText, setOpenText] = useState('');
  if (post.content.type !== 'TEXT') return null;
  return (
    <PostFrame {...props}>
      {openText ? (
        <FullTextReader text={openText} onCollapse={() => setOpenText('')} />
      ) : (
        <TextPostFullView
          content={post.content}
          header={<PostAuthor post={post} onFollow={presenter.follow} overlay="light" />}
          onExpand={setOpenText}
          onDoubleTap={presenter.doubleTap}
        />
      )}
    </PostFrame>
  );
}
