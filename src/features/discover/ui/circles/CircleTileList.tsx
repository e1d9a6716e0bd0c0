import { useWindowDimensions } from 'react-native';
import { readingColumn } from 'ombrel_ui_components/src/layout/readingColumn';
import { SidewaysList } from 'ombrel_ui_components/src/lists/SidewaysList';
import { inGroupsOf } from '../../../../core/inGroupsOf';
import type { Id } from '../../../../core/paging';
import { JoinableCircleTile, tileHeight } from './JoinableCircleTile';

const tilesInColumn = 5;
const edge = 24;
const gap = 12;
/** Two columns beside each other need this much. */
const wide = 520;

export const heightOfTiles = (count: number) => Math.min(count, tilesInColumn) * tileHeight;

/** Circles below each other, five at a time: the next five stand beside them. A list of its own would catch the finger. */
export function CircleTileList({ circleIds, onTap }: { circleIds: readonly Id[]; onTap: (id: Id) => void }) {
  const room = Math.min(useWindowDimensions().width, readingColumn.maxWidth) - 2 * edge;
  const columns = inGroupsOf(tilesInColumn, circleIds);
  const width = columns.length < 2 ? room : room < wide ? room - edge : (room - edge - gap) / 2;
  return (
    <SidewaysList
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
