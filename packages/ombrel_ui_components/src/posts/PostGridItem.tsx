import { PostGridTile } from './PostGridTile';
import type { Post, PostContent } from './postShapes';
import { TileBackground } from './TileBackground';
import { LinkTileText, TileText } from './tileTexts';

type Props<GridPost> = {
  post: GridPost;
  /** The author's name, or the post's circle, such as "+night owls". */
  label: string;
  onTap: (post: GridPost) => void;
  onAuthorTap?: (authorId: string) => void;
  onSelect?: (post: GridPost) => void;
  isSelecting?: boolean;
  isSelected?: boolean;
};

type GridPost = Pick<Post, 'content' | 'author' | 'counters'>;

/** A post of any type in a grid. */
export function PostGridItem<P extends GridPost>(props: Props<P>) {
  const { post, label, onTap, onAuthorTap, onSelect, isSelecting, isSelected } = props;
  const { author, content, counters } = post;
  return (
    <PostGridTile
      authorName={label}
      contentLabel={getContentLabel(content)}
      author={author}
      viewsCount={counters.impressions}
      content={<TileBackground content={content} />}
      text={renderTileText(content)}
      onTap={() => onTap(post)}
      onAuthorTap={onAuthorTap && (() => onAuthorTap(author.id))}
      onSelect={onSelect && (() => onSelect(post))}
      isSelecting={isSelecting}
      isSelected={isSelected}
    />
  );
}

function renderTileText(content: PostContent) {
  if (content.type === 'TEXT') return <TileText text={content.text} />;
  if (content.type === 'LINK') return <LinkTileText {...content.metadata} />;
  return undefined;
}

function getContentLabel(content: PostContent): string {
  if (content.type === 'POLL') return content.question;
  return content.type === 'LINK' ? content.metadata.title : content.text;
}
