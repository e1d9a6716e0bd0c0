import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { OmbrelPagedListView } from '../lists/OmbrelPagedListView';
import type { PagedItems } from '../lists/useLoadMore';
import { CenteredMessage } from '../notices/CenteredMessage';
import { useUiTexts } from '../OmbrelUiProvider';
import type { Circle } from '../posts/postShapes';
import { CircleListRow } from './CircleListRow';

type Props<C> = {
  circles: PagedItems<C>;
  onLoadMore: () => Promise<unknown>;
  onSelect: (circle: C) => void;
  /** Marks the circles that the user has visited recently. */
  isRecent?: (circle: C) => boolean;
};

/** A list to choose a circle from, such as the one to post in. */
export function CirclePickerList<C extends Circle>({ circles, onLoadMore, onSelect, isRecent }: Props<C>) {
  const { noCirclesFound } = useUiTexts();
  const { bottom } = useSafeAreaInsets();
  return (
    <OmbrelPagedListView
      list={circles}
      keyOf={({ id }) => id}
      onLoadMore={onLoadMore}
      empty={<CenteredMessage text={noCirclesFound} />}
      contentContainerStyle={{ paddingTop: 4, paddingBottom: bottom }}
      renderItem={(circle) => (
        <CircleListRow circle={circle} onTap={() => onSelect(circle)} isRecent={isRecent?.(circle)} />
      )}
    />
  );
}
