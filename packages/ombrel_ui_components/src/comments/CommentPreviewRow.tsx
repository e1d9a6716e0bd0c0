import { StyleSheet, View } from 'react-native';
import { PersonAvatar } from '../avatars/PersonAvatar';
import { OmbrelText } from '../text/OmbrelText';
import { colors } from '../theme/colors';
import { CommentMediaPreview } from './CommentMediaPreview';
import type { Comment } from './commentShapes';
import { textWithoutGifLink } from './gifLink';
import { ThreadLine } from './threadLines';

type Props = {
  comment: Pick<Comment, 'author' | 'text' | 'attachments' | 'deleted'>;
  /** The comment's age in words, or "" if unknown. */
  time: string;
  onAuthorTap?: (authorId: string) => void;
};

/** The comment that the user is replying to, with a line down to the reply. */
export function CommentPreviewRow({ comment, time, onAuthorTap }: Props) {
  const { author, text } = comment;
  return (
    <View style={styles.row}>
      <View style={styles.line}>
        <PersonAvatar
          person={author}
          size={32}
          label={author.username}
          onTap={onAuthorTap && (() => onAuthorTap(author.id))}
        />
        <ThreadLine color={colors.blueGrey[400]} width={1.5} />
      </View>
      <View style={styles.content}>
        <OmbrelText variant="medium15" color={colors.blueGrey[700]} numberOfLines={2}>
          {author.username}
          <OmbrelText variant="regular12" color={colors.blueGrey[600]}>
            {` • ${time}`}
          </OmbrelText>
        </OmbrelText>
        <OmbrelText variant="regular16" color={colors.blueGrey[800]}>
          {textWithoutGifLink(text)}
        </OmbrelText>
        <CommentMediaPreview comment={comment} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 10, paddingHorizontal: 12 },
  line: { alignItems: 'center' },
  content: { flex: 1, gap: 6, paddingBottom: 32 },
});
