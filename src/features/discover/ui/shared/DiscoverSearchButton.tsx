import { OmbrelImageAsset } from 'ombrel_ui_components/src/assets/OmbrelImageAsset';
import { OmbrelPressable } from 'ombrel_ui_components/src/buttons/OmbrelPressable';
import { OmbrelText } from 'ombrel_ui_components/src/text/OmbrelText';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import { openPage } from '../../../../core/navigation/navigation';
import { useStrings } from '../../../../localization/strings';

/** Looks like the search field of the page that it opens. */
export function DiscoverSearchButton() {
  const { search } = useStrings();
  return (
    <OmbrelPressable label={search} onTap={() => void openPage('DiscoverSearch')} style={fieldStyle}>
      <OmbrelImageAsset name="assets/images/search_glass.webp" width={20} />
      <OmbrelText variant="regular16" color={colors.blueGrey[600]} numberOfLines={1}>
        {search}
      </OmbrelText>
    </OmbrelPressable>
  );
}

const fieldStyle = {
  flexDirection: 'row',
  alignItems: 'center',
  gap: 12,
  height: 48,
  paddingHorizontal: 16,
  borderRadius: 100,
  backgroundColor: colors.blueGrey[200],
} as const;
