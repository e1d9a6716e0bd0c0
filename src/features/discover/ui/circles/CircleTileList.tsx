import { useWindowDimensions } from 'react-native';
import { readingColumn } from 'ombrel_ui_components/src/layout/readingColumn';
import { HorizontalList } from 'ombrel_ui_components/src/lists/HorizontalList';
import { splitIntoGroups } from '../../../../core/splitIntoGroups';
import type { Id } from '../../../../core/paging';
import { JoinableCircleTile, tileHeight } from './JoinableCircleTile';

const tilesInColumn = 5;
const edge = 24;
const gap = 12;
const minWidthForTwoColumns = 520;

export const getListHeight = (count: number) => Math.min(count, tilesInColumn) * tileHeight;

/** Circles in columns of five that scroll sideways. A vertical list here would intercept the page's scrolling. */
export function CircleTileList({ circleIds, onTap }: { circleIds: readonly Id[]; onTap: (id: Id) => void }) {
  const availableWidth = Math.min(useWindowDimensions().width, readingColumn.maxWidth) - 2 * edge;
  const columns = splitIntoGroups(tilesInColumn, circleIds);
  const width =
    columns.length < 2
      ? availableWidth
      : availableWidth < minWidthForTwoColumns
        ? availableWidth - edge
        : (availableWidth - edge - gap) / 2;
  return (
    <HorizontalList
      items={columns}
      keyOf={([first = '']) => first}
      itemWidth={width}
      height={getListHeight(circleIds.length)}
      edge={edge}
      gap={gap}
      renderItem={(ids) => (
        <>
          {ids.map((id) => (
            <JoinableCircleTile key={id} circleId={id} onTap={() => onTap(id)} />
          ))}
        </>
      )}
    />
  );
}
