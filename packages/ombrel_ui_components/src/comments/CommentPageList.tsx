import type { ReactElement } from 'react';
import { OmbrelPagedListView } from '../lists/OmbrelPagedListView';
import type { PagedListOptions } from '../lists/PagedFlashList';
import type { PagedItems } from '../lists/useLoadMore';
import { colors } from '../theme/colors';

type Props<C> = PagedListOptions<C> & {
  list: PagedItems<C>;
  /** Renders a comment with its replies. `highlight` is the background color of a highlighted comment. */
  renderComment: (comment: C, highlight: string | undefined) => ReactElement;
  /** The comment that was opened from a link or a notification. */
  highlightedId?: string;
  /** Highlights the first comment, because the user is replying to it. */
  isReplying?: boolean;
};

/** The list of comments on a post's own page. */
export function CommentPageList<C extends { readonly id: string }>(props: Props<C>) {
  const { renderComment, highlightedId, isReplying = false, ...rest } = props;
  const highlightOf = (comment: C, index: number) => {
    if (comment.id === highlightedId) return colors.red[100];
    return isReplying && index === 0 ? colors.blue[200] : undefined;
  };
  return (
    <OmbrelPagedListView
      contentContainerStyle={{ paddingHorizontal: 24 }}
      {...rest}
      keyOf={({ id }) => id}
      renderItem={(comment, index) => renderComment(comment, highlightOf(comment, index))}
    />
  );
}
