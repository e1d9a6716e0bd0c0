import { View } from 'react-native';
import { visuallyHidden } from 'ombrel_ui_components/src/focus/visuallyHidden';
import { useIosAnnouncement } from 'ombrel_ui_components/src/focus/useIosAnnouncement';
import { OmbrelText } from 'ombrel_ui_components/src/text/OmbrelText';
import { useStrings } from '../../localization/strings';

interface Props {
  /** Undefined until there are search results. */
  count?: number;
  hasMore?: boolean;
}

/** Announces the number of results to screen readers, since the focus stays in the search field. */
export function ResultCountAnnouncement({ count, hasMore = false }: Props) {
  const { foundLabel } = useStrings();
  const text = count === undefined ? '' : foundLabel(count, hasMore);
  useIosAnnouncement(text);
  return (
    <View aria-live="polite" style={visuallyHidden}>
      <OmbrelText variant="regular12">{text}</OmbrelText>
    </View>
  );
}
