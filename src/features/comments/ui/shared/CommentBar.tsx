import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { View } from 'react-native';
import { CommentEntryBar } from 'ombrel_ui_components/src/inputs/CommentEntryBar';
import { readingColumn } from 'ombrel_ui_components/src/layout/readingColumn';
import { InputDisabledNotice } from 'ombrel_ui_components/src/notices/InputDisabledNotice';
import { useStrings } from '../../../../localization/strings';
import { useCircle } from '../../../circles/domain/CircleStore';
import type { Post } from '../../../posts/domain/post';
import { commentingDisabledReason } from '../../domain/commentRights';
import { openWriteComment } from '../../domain/openWriteComment';

/** Opens the page for writing a comment, or shows why the user can't comment. */
export function CommentBar({ post }: { post: Post }) {
  const texts = useStrings();
  const { bottom } = useSafeAreaInsets();
  const reason = commentingDisabledReason(post, useCircle(post.circleId), texts);
  if (reason !== undefined) return <InputDisabledNotice message={reason} />;
  return (
    <View style={[readingColumn, { paddingBottom: bottom }]}>
      <CommentEntryBar
        onCompose={() => void openWriteComment(post)}
        onPickImage={() => void openWriteComment(post, { startsWithPicture: true })}
      />
    </View>
  );
}
