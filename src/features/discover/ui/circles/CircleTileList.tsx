import { useWindowDimensions } from 'react-native';
import { readingColumn } from 'ombrel_ui_components/src/layout/readingColumn';
import { HorizontalList } from 'ombrel_ui_components/src/lists/HorizontalList';
import { inGroupsOf } from '../../../../core/inGroupsOf';
import type { Id } from '../../../../core/paging';
import { JoinableCircleTile, tileHeight } from './JoinableCircleTile';

const tilesInColumn = 5;
const edge = 24;
const gap = 12;
/** The minimum width for two columns next to each other. */
const wide = 520;

export const heightOfTiles = (count: number) => Math.min(count, tilesInColumn) * tileHeight;

/** Circles in columns of five that scroll sideways. A vertical list here would intercept the page's scrolling. */
export function CircleTileList({ circleIds, onTap }: { circleIds: readonly Id[]; onTap: (id: Id) => void }) {
  const room = Math.min(useWindowDimensions().width, readingColumn.maxWidth) - 2 * edge;
  const columns = inGroupsOf(tilesInColumn, circleIds);
  const width = columns.length < 2 ? room : room < wide ? room - edge : (room - edge - gap) / 2;
  return (
    <HorizontalList
      items={columns}
      keyOf={([first = '']) => first}
      itemWidth={width}
      height={heightOfTiles(circleIds.length)}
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
