import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { OmbrelPressable } from 'ombrel_ui_components/src/buttons/OmbrelPressable';
import { OmbrelTextButton } from 'ombrel_ui_components/src/buttons/OmbrelTextButton';
import { readingColumn } from 'ombrel_ui_components/src/layout/readingColumn';
import { useOmbrelTheme } from 'ombrel_ui_components/src/OmbrelUiProvider';
import { wholeText } from 'ombrel_ui_components/src/posts/postShapes';
import { OmbrelLoader } from 'ombrel_ui_components/src/signs/OmbrelLoader';
import { OmbrelText } from 'ombrel_ui_components/src/text/OmbrelText';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import { valueForPhoneSize } from 'ombrel_ui_components/src/theme/ombrelTheme';
import { usePresenter } from '../../../../core/state/usePresenter';
import { useStore } from '../../../../core/state/useStore';
import { useStrings } from '../../../../localization/strings';
import { CardThreadPresenter } from '../../../comments/ui/shared/CardThreadPresenter';
import { CommentBar } from '../../../comments/ui/shared/CommentBar';
import { ThreadRowView } from '../../../comments/ui/shared/ThreadRowView';
import { FittingRows } from './FittingRows';
import { PostActions } from './PostActions';
import { PostAuthor } from './PostAuthor';
import type { PostViewProps } from './postViewProps';

/** No phone has room for more rows. */
const maxRows = 8;
const linkButtonHeight = 44;

/** A full-screen text post with its first comments. */
export function TextPostWithComments({ post, presenter, topInset }: PostViewProps) {
  const [, comments] = usePresenter(CardThreadPresenter, post.id);
  const { list, status } = useStore(comments.thread.rows);
  const texts = useStrings();
  const { height } = useWindowDimensions();
  const theme = useOmbrelTheme();
  const { lineHeight } = theme.textStyles.regular18;
  const maxTextHeight = height * valueForPhoneSize(theme, 0.4, 0.4, 0.2);
  if (post.content.type !== 'TEXT') return null;
  const isLoading = list.items.length === 0 && (status === 'pending' || status === 'notStarted');
  const hasComments = list.items.length > 0 || list.pageInfo.hasNextPage;
  return (
    <View style={[styles.page, { paddingTop: topInset }]}>
      <View style={styles.padded}>
        <PostAuthor post={post} presenter={presenter} overlay="dark" />
        <OmbrelPressable onTap={comments.openAll} onDoubleTap={presenter.doubleTap} pressedStyle={null}>
          <OmbrelText
            variant="regular18"
            color={colors.grey[900]}
            numberOfLines={Math.floor(maxTextHeight / lineHeight)}
          >
            {wholeText(post.content)}
          </OmbrelText>
        </OmbrelPressable>
      </View>
      <View style={styles.divider} />
      <PostActions post={post} presenter={presenter} overlay="dark" style={styles.actions} />
      {isLoading ? (
        <View style={styles.loading}>
          <OmbrelLoader />
        </View>
      ) : (
        <FittingRows
          rows={list.items.slice(0, maxRows).map((row) => (
            <ThreadRowView key={row.id} row={row} presenter={comments} creatorId={post.author.id} />
          ))}
          footerHeight={linkButtonHeight}
          footer={
            <OmbrelTextButton
              title={hasComments ? texts.seeMoreComments : texts.openCommentsChat}
              textStyle={styles.link}
              style={{ height: linkButtonHeight }}
              onTap={comments.openAll}
            />
          }
        />
      )}
      <CommentBar post={post} />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, ...readingColumn },
  padded: { paddingHorizontal: 16, paddingVertical: 8, gap: 12 },
  divider: { height: 1, marginTop: 4, backgroundColor: colors.grey[300] },
  actions: { paddingHorizontal: 22, paddingVertical: 10 },
  loading: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  link: { color: colors.blue[600] },
});
