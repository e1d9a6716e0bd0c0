import type { ViewStyle } from 'react-native';
import { PersonAvatar } from '../avatars/PersonAvatar';
import { AuthorLine } from '../rows/AuthorLine';
import { VerifiedMark } from '../signs/VerifiedMark';
import { colors } from '../theme/colors';
import { strongTextShadow } from '../theme/textShadows';
import { postOverlayTheme, type Post, type PostOverlayTheme } from './postShapes';

type Props = {
  post: Pick<Post, 'author' | 'content' | 'counters'>;
  /** The post's age in words. */
  time?: string;
  onAuthorTap?: () => void;
  /** Defaults to the theme that matches the post. */
  overlay?: PostOverlayTheme;
  style?: ViewStyle;
};

/** Shows who wrote a post, when, and how many views it has. */
export function PostHeader({ post, time, onAuthorTap, style, ...rest }: Props) {
  const { author, counters } = post;
  const { overlay = postOverlayTheme(post) } = rest;
  const isLight = overlay === 'light';
  return (
    <AuthorLine
      name={author.username}
      avatar={<PersonAvatar person={author} size={38} />}
      nameBadge={author.isVerified && <VerifiedMark size={16} />}
      nameColor={isLight ? colors.grey[100] : colors.blueGrey[900]}
      subtitle={time}
      subtitleColor={isLight ? colors.grey[100] : colors.grey[600]}
      viewsCount={counters.impressions}
      textShadow={isLight ? strongTextShadow : undefined}
      onTap={onAuthorTap}
      style={style}
    />
  );
}
