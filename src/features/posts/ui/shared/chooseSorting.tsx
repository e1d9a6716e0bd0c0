import { OptionListSheet } from 'ombrel_ui_components/src/sheets/OptionListSheet';
import { openSheet } from '../../../../core/overlays/overlays';
import { withFailureSheet } from '../../../../core/overlays/withFailureMessage';
import { strings } from '../../../../localization/strings';
import { trackCircleEvent } from '../../../circles/domain/circleEvents';
import {
  allPostsSortingTypes,
  type PostsSortingType,
  type SortedPostList,
} from '../../domain/SortedPostList';
import { sortingLabels } from './sortingLabels';

export async function chooseSorting(posts: SortedPostList) {
  const labels = sortingLabels(strings());
  const chosen = await openSheet<PostsSortingType>((close) => (
    <OptionListSheet
      title={strings().sortPostsBy}
      options={allPostsSortingTypes.map((id) => ({
        id,
        label: labels[id],
        icon: 'assets/images/fire_icon.webp',
      }))}
      selectedId={posts.sorting.value}
      onSelect={close}
      onCancel={() => close()}
    />
  ));
  const isNew = chosen !== undefined && chosen !== posts.sorting.value;
  trackCircleEvent('Circle Trending Switched', {}, { trending_switched: isNew ? chosen : null });
  if (isNew) await withFailureSheet(posts.sortBy(chosen));
}
