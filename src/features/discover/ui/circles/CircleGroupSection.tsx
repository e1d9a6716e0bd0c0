import { DrawnSoon } from 'ombrel_ui_components/src/layout/DrawnSoon';
import { PlainView } from 'ombrel_ui_components/src/layout/PlainView';
import { SectionHeader } from 'ombrel_ui_components/src/rows/SectionHeader';
import type { Id } from '../../../../core/paging';
import { useStrings } from '../../../../localization/strings';
import type { GroupOfCircles } from '../../domain/CircleGroups';
import { CircleTileList, heightOfTiles } from './CircleTileList';

interface Props {
  group: GroupOfCircles;
  onOpen: (circleId: Id) => void;
  onViewAll?: () => void;
  /** For the one that people wait for. */
  atOnce: boolean;
}

/** What circles are about, and those that are. */
export function CircleGroupSection({ group, onOpen, onViewAll, atOnce }: Props) {
  const { viewAll } = useStrings();
  return (
    <PlainView style={section}>
      <SectionHeader title={group.name} action={onViewAll && { label: viewAll, onTap: onViewAll }} />
      <DrawnSoon atOnce={atOnce} height={heightOfTiles(group.circleIds.length)}>
        <CircleTileList circleIds={group.circleIds} onTap={onOpen} />
      </DrawnSoon>
    </PlainView>
  );
}

const section = { paddingTop: 20, gap: 4 };
