import { DeferredRender } from 'ombrel_ui_components/src/layout/DeferredRender';
import { PlainView } from 'ombrel_ui_components/src/layout/PlainView';
import { SectionHeader } from 'ombrel_ui_components/src/rows/SectionHeader';
import type { Id } from '../../../../core/paging';
import { useStrings } from '../../../../localization/strings';
import type { GroupOfCircles } from '../../domain/CircleGroups';
import { CircleTileList, getListHeight } from './CircleTileList';

interface Props {
  group: GroupOfCircles;
  onOpen: (circleId: Id) => void;
  onViewAll?: () => void;
  /** Renders the circles at once instead of a moment later. For the first section on the screen. */
  rendersImmediately: boolean;
}

/** A topic and its circles. */
export function CircleGroupSection({ group, onOpen, onViewAll, rendersImmediately }: Props) {
  const { viewAll } = useStrings();
  return (
    <PlainView style={section}>
      <SectionHeader title={group.name} action={onViewAll && { label: viewAll, onTap: onViewAll }} />
      <DeferredRender immediately={rendersImmediately} height={getListHeight(group.circleIds.length)}>
        <CircleTileList circleIds={group.circleIds} onTap={onOpen} />
      </DeferredRender>
    </PlainView>
  );
}

const section = { paddingTop: 20, gap: 4 };
