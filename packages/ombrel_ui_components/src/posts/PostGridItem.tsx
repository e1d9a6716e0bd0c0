import { StyleSheet, View } from 'react-native';
import { GradientShade } from '../images/GradientShade';
import { imageForUrl } from '../images/imageSource';
import { KeyColourBox } from '../images/KeyColourBox';
import { OmbrelImageView } from '../images/OmbrelImageView';
import { PostGridTile } from './PostGridTile';
import type { Post, PostContent } from './postShapes';
import { textPostGradient } from './textPostGradient';
import { LinkTileText, TileText } from './tileTexts';

type Props<GridPost> = {
  post: GridPost;
  /** The author's name, or where the post stands: "+night owls". */
  label: string;
  onTap: (post: GridPost) => void;
  onAuthorTap?: (authorId: string) => void;
  onSelect?: (post: GridPost) => void;
  isSelecting?: boolean;
  isSelected?: boolean;
};

type GridPost = Pick<Post, 'content' | 'author' | 'counters'>;

/** Any post in a grid of posts. */
export function PostGridItem<P extends GridPost>(props: Props<P>) {
  const { post, label, onTap, onAuthorTap, onSelect, isSelecting, isSelected } = props;
  const { author, content, counters } = post;
  return (
    <PostGridTile
      authorName={label}
      authorAvatarUrl={author.profileImage}
      viewsCount={counters.impressions}
      content={<TileContent content={content} />}
      text={tileText(content)}
      onTap={() => onTap(post)}
      onAuthorTap={onAuthorTap && (() => onAuthorTap(author.id))}
      onSelect={onSelect && (() => onSelect(post))}
      isSelecting={isSelecting}
      isSelected={isSelected}
    />
  );
}

function TileContent({ content }: { content: PostContent }) {
  switch (content.type) {
    case 'TEXT':
      return <View style={[StyleSheet.absoluteFill, textPostGradient(content.color)]} />;
    case 'IMAGE':
      return <Picture url={content.url} />;
    case 'VIDEO':
      return <Picture url={content.thumbnailUrl} />;
    case 'LINK':
      return (
        <>
          <Picture url={content.metadata.imageUrl} colourKey={content.url} />
          <GradientShade look="words" />
        </>
      );
    case 'POLL':
      return (
        <View style={[StyleSheet.absoluteFill, styles.halves]}>
          {content.answers.map(({ id, imageUrl }) => (
            <View key={id} style={styles.half}>
              <Picture url={imageUrl} colourKey={id} />
            </View>
          ))}
        </View>
      );
  }
}

function Picture({ url, colourKey = url }: { url: string; colourKey?: string }) {
  return (
    <View style={StyleSheet.absoluteFill}>
      <OmbrelImageView
        source={imageForUrl(url, { fit: 'cover' })}
        placeholder={<KeyColourBox colourKey={colourKey} />}
      />
    </View>
  );
}

function tileText(content: PostContent) {
  if (content.type === 'TEXT') return <TileText text={content.text} />;
  if (content.type === 'LINK') return <LinkTileText {...content.metadata} />;
  return undefined;
}

const styles = StyleSheet.create({ halves: { flexDirection: 'row' }, half: { flex: 1 } });
