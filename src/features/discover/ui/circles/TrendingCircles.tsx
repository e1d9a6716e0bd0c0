import { OmbrelImageAsset } from 'ombrel_ui_components/src/assets/OmbrelImageAsset';
import { PlainView } from 'ombrel_ui_components/src/layout/PlainView';
import { HorizontalList } from 'ombrel_ui_components/src/lists/HorizontalList';
import { SectionHeader } from 'ombrel_ui_components/src/rows/SectionHeader';
import type { Id } from '../../../../core/paging';
import { useStrings } from '../../../../localization/strings';
import { cardHeight, cardWidth, TrendingCircleCard, type CircleCardActions } from './TrendingCircleCard';

interface Props {
  circleIds: readonly Id[];
  actions: CircleCardActions;
  onViewAll?: () => void;
}

export function TrendingCircles({ circleIds, actions, onViewAll }: Props) {
  const { trendingCircles, viewAll } = useStrings();
  return (
    <PlainView style={section}>
      <SectionHeader
        title={trendingCircles}
        icon={<OmbrelImageAsset name="assets/images/trending_circles.webp" width={24} />}
        action={onViewAll && { label: viewAll, onTap: onViewAll }}
      />
      {circleIds.length > 0 && (
        <HorizontalList
          items={circleIds}
          keyOf={(id) => id}
          itemWidth={cardWidth}
          height={cardHeight}
          renderItem={(id) => <TrendingCircleCard circleId={id} actions={actions} />}
        />
      )}
    </PlainView>
  );
}

const section = { gap: 8 };
