import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { PersonAvatar } from '../avatars/PersonAvatar';
import { OmbrelSquareAvatar } from '../avatars/OmbrelSquareAvatar';
import { MaybePressable } from '../buttons/MaybePressable';
import { OmbrelIconButton } from '../buttons/OmbrelIconButton';
import { useUiTexts } from '../OmbrelUiProvider';
import { VerifiedMark } from '../signs/VerifiedMark';
import { formatCompactCount } from '../text/formatCompactCount';
import { OmbrelText } from '../text/OmbrelText';
import { colors } from '../theme/colors';
import { circleAvatarProps, type Circle, type Post } from './postShapes';

type Options = {
  post: Pick<Post, 'author' | 'counters'>;
  /** The post's age in words, or "" if unknown. */
  time: string;
  onOpen?: () => void;
  onMore?: () => void;
};

/** The author of a post in a list, shown above the post. */
export function PostAuthorRow({ post: { author, counters }, ...rest }: Options) {
  const avatar = <PersonAvatar person={author} size={32} />;
  return <PostListRow {...rest} {...author} name={author.username} {...{ avatar, counters }} />;
}

/** The circle of a post in a list, shown above the post. For lists whose posts all have the same author. */
export function PostCircleRow({ circle, post, ...rest }: Options & { circle: Circle }) {
  const { name, isVerified } = circle;
  const avatar = <OmbrelSquareAvatar {...circleAvatarProps(circle)} size={32} emojiSize={16} />;
  return <PostListRow {...rest} {...{ name, isVerified, avatar, counters: post.counters }} />;
}

type RowProps = Omit<Options, 'post'> & {
  name: string;
  isVerified: boolean;
  avatar: ReactNode;
  counters: Post['counters'];
};

function PostListRow({ name, isVerified, avatar, counters, time, onOpen, onMore }: RowProps) {
  const { viewsCount, moreOptionsLabel } = useUiTexts();
  return (
    <View style={styles.row}>
      <MaybePressable pointerOnly onTap={onOpen}>
        {avatar}
      </MaybePressable>
      <View style={styles.texts}>
        <MaybePressable onTap={onOpen} hitSlop={4} style={styles.name}>
          <OmbrelText
            variant="medium15"
            color={colors.blueGrey[700]}
            numberOfLines={2}
            style={styles.shrinks}
          >
            {name}
          </OmbrelText>
          {isVerified && <VerifiedMark size={14} look="blue" />}
        </MaybePressable>
        <OmbrelText variant="regular12" color={colors.blueGrey[600]} numberOfLines={1}>
          {`${viewsCount(formatCompactCount(counters.impressions))} • ${time}`}
        </OmbrelText>
      </View>
      {onMore && (
        <OmbrelIconButton
          label={moreOptionsLabel}
          style="minimal"
          asset="assets/images/options.webp"
          iconColor={colors.blueGrey[600]}
          onTap={onMore}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 7 },
  texts: { flex: 1, gap: 2 },
  name: { flexDirection: 'row', alignItems: 'center', alignSelf: 'flex-start', maxWidth: '100%', gap: 4 },
  // Without `minWidth`, browsers don't shrink a long word.
  shrinks: { flexShrink: 1, minWidth: 0 },
});
