import { SortingChip } from 'ombrel_ui_components/src/bars/SortingChip';
import type { PostOverlayTheme } from 'ombrel_ui_components/src/posts/postShapes';
import { useStore } from '../../../core/state/useStore';
import { useStrings } from '../../../localization/strings';
import type { SortedPostList } from '../domain/SortedPostList';
import { chooseSorting } from './shared/chooseSorting';
import { sortingLabels } from './shared/sortingLabels';

/** Shows the sort order of the posts in the viewer. A tap changes it. */
export function PostSorting({ posts, overlay }: { posts: SortedPostList; overlay: PostOverlayTheme }) {
  const sorting = useStore(posts.sorting);
  const labels = sortingLabels(useStrings());
  if (!sorting) return null;
  return <SortingChip label={labels[sorting]} overlay={overlay} onTap={() => void chooseSorting(posts)} />;
}
