import { OmbrelImageAsset } from 'ombrel_ui_components/src/assets/OmbrelImageAsset';
import { PlainView } from 'ombrel_ui_components/src/layout/PlainView';
import { SectionHeader } from 'ombrel_ui_components/src/rows/SectionHeader';
import type { Id } from '../../../../core/paging';
import { useStrings } from '../../../../localization/strings';
import { TrendingCircleCards, type CircleCardActions } from './TrendingCircleCards';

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
      {circleIds.length > 0 && <TrendingCircleCards circleIds={circleIds} actions={actions} />}
    </PlainView>
  );
}

const section = { gap: 8 };
