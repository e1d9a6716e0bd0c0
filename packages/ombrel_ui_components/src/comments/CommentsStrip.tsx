import { ScrollView } from 'react-native';
import { CommentPreviewList } from './CommentPreviewList';
import type { CommentRowActions } from './CommentRow';
import type { CommentSummary } from './commentShapes';

type Props<C> = CommentRowActions<C> & { comments: readonly C[] };

/** A scrollable list of the latest comments, on top of a full-screen post. */
export function CommentsStrip<C extends CommentSummary>(props: Props<C>) {
  return (
    <ScrollView contentContainerStyle={{ paddingHorizontal: 8, paddingBottom: 4 }}>
      <CommentPreviewList {...props} overlay="light" />
    </ScrollView>
  );
}
