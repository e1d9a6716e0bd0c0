import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { OmbrelAppBar } from 'ombrel_ui_components/src/bars/OmbrelAppBar';
import { OmbrelButton } from 'ombrel_ui_components/src/buttons/OmbrelButton';
import { readingColumn } from 'ombrel_ui_components/src/layout/readingColumn';
import { SheetAwareScrollView } from 'ombrel_ui_components/src/layout/SheetAwareScrollView';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import { useClosePage } from '../../../../core/navigation/navigation';
import type { Id } from '../../../../core/paging';
import { usePresenter } from '../../../../core/state/usePresenter';
import { useStrings } from '../../../../localization/strings';
import type { Comment } from '../../../comments/domain/comment';
import { CommentView } from '../../../comments/ui/shared/CommentView';
import { PostThread } from '../../../comments/ui/shared/PostThread';
import { usePost } from '../../../posts/domain/PostStore';
import { PostWithActions } from '../../../posts/ui/shared/PostWithActions';
import type { CircleReport } from '../../domain/circleReport';
import { ReviewPresenter } from './ReviewPresenter';

interface Props {
  report: CircleReport;
  postId: Id;
  /** The reported comment. Undefined if the post itself was reported. */
  comment?: Comment;
}

/** Shows a reported post, or a reported comment below its post, for a moderator to decide. */
export default function ReviewPostPage({ report, postId, comment }: Props) {
  const [{ isResolving }, presenter] = usePresenter(ReviewPresenter, report, useClosePage<true>());
  const post = usePost(postId);
  const { reportedPostLabel, reportedCommentLabel, reportActions } = useStrings();
  const { bottom } = useSafeAreaInsets();
  const { height } = useWindowDimensions();
  if (!post) return null;
  return (
    <View style={styles.page}>
      <PostThread
        post={post}
        initialComment={comment}
        bar={<OmbrelAppBar titleText={comment ? reportedCommentLabel : reportedPostLabel} />}
        header={<PostWithActions post={post} />}
        footer={
          <View style={[styles.footer, { paddingBottom: bottom + 12 }]}>
            {/* The comment is always readable here, even if it is far down in the thread or deleted. */}
            {comment && (
              <SheetAwareScrollView style={[styles.comment, { maxHeight: height / 3 }]}>
                <CommentView comment={comment} />
              </SheetAwareScrollView>
            )}
            <OmbrelButton
              title={reportActions}
              wide
              backgroundColor={colors.red[500]}
              busy={isResolving}
              onTap={() => void presenter.chooseAction()}
            />
          </View>
        }
      />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.grey[100] },
  footer: {
    ...readingColumn,
    gap: 12,
    paddingTop: 12,
    paddingHorizontal: 20,
    borderTopWidth: 1,
    borderTopColor: colors.blueGrey[300],
  },
  comment: { flexGrow: 0 },
});
