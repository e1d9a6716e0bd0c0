import { SidewaysList } from 'ombrel_ui_components/src/lists/SidewaysList';
import type { Id } from '../../../../core/paging';
import type { Circle } from '../../../circles/domain/circle';
import { TrendingCircleCard, cardHeight, cardWidth } from './TrendingCircleCard';

export interface CircleCardActions {
  openCircle: (circleId: Id) => void;
  openCircleChat: (circle: Circle) => void;
  shareCircle: (circle: Circle) => void;
}

export const TrendingCircleCards = ({
  circleIds,
  actions,
}: {
  circleIds: readonly Id[];
  actions: CircleCardActions;
}) => (
  <SidewaysList
    items={circleIds}
    keyOf={(id) => id}
    itemWidth={cardWidth}
    height={cardHeight}
    renderItem={(id) => <TrendingCircleCard circleId={id} actions={actions} />}
  />
);
