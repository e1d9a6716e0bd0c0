import { View } from 'react-native';
import { OmbrelImageAsset } from 'ombrel_ui_components/src/assets/OmbrelImageAsset';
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
    <View style={section}>
      <SectionHeader
        title={trendingCircles}
        icon={<OmbrelImageAsset name="assets/images/trending_circles.webp" width={24} />}
        action={onViewAll && { label: viewAll, onTap: onViewAll }}
      />
      {circleIds.length > 0 && <TrendingCircleCards circleIds={circleIds} actions={actions} />}
    </View>
  );
}

const section = { gap: 8 };
