import { View } from 'react-native';
import { visuallyHidden } from 'ombrel_ui_components/src/focus/visuallyHidden';
import { useSaidOnIphones } from 'ombrel_ui_components/src/focus/useSaidOnIphones';
import { OmbrelText } from 'ombrel_ui_components/src/text/OmbrelText';
import { useStrings } from '../../localization/strings';

interface Props {
  /** Left out as long as nothing was searched for, or no answer is there. */
  count?: number;
  hasMore?: boolean;
}

/** Tells screen readers what a search has brought. Whoever typed is still in the field then, and hears nothing of the rows. */
export function SpokenFinds({ count, hasMore = false }: Props) {
  const { foundLabel } = useStrings();
  const text = count === undefined ? '' : foundLabel(count, hasMore);
  useSaidOnIphones(text);
  return (
    <View aria-live="polite" style={visuallyHidden}>
      <OmbrelText variant="regular12">{text}</OmbrelText>
    </View>
  );
}
