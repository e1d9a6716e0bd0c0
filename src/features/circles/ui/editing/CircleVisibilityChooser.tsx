import { StyleSheet, View } from 'react-native';
import { OmbrelPressable } from 'ombrel_ui_components/src/buttons/OmbrelPressable';
import { OmbrelText } from 'ombrel_ui_components/src/text/OmbrelText';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import { useFeature } from '../../../../core/feature_flags/useFeature';
import { useStrings } from '../../../../localization/strings';
import type { Circle } from '../../domain/circle';
import type { CircleChanges } from '../../domain/circleChanges';

type Visibility = Circle['visibility'];

interface Props {
  value: Visibility;
  onChange: (changes: CircleChanges) => void;
}

/** Chooses who can find and join a circle. */
export function CircleVisibilityChooser({ value, onChange }: Props) {
  const texts = useStrings();
  const isChoiceEnabled = useFeature('isCirclePrivacyDiscoverableEnabled');
  if (!isChoiceEnabled) return null;
  const options: readonly (readonly [Visibility, string, string])[] = [
    ['OPENED', texts.openOption, texts.openCircleDescription],
    ['CLOSED', texts.closedOption, texts.closedCircleDescription],
    ['PRIVATE', texts.circlePrivateOption, texts.privateCircleDescription],
  ];
  return (
    <View role="radiogroup" style={styles.options}>
      <OmbrelText variant="medium18">{texts.circlePrivacy}</OmbrelText>
      {options.map(([visibility, title, text]) => (
        <OmbrelPressable
          key={visibility}
          role="radio"
          label={title}
          checked={visibility === value}
          onTap={() => onChange({ visibility })}
          style={[styles.option, visibility === value && styles.selected]}
        >
          <OmbrelText variant="medium16">{title}</OmbrelText>
          <OmbrelText variant="regular14" color={colors.blueGrey[700]}>
            {text}
          </OmbrelText>
        </OmbrelPressable>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  options: { gap: 12 },
  option: { padding: 16, gap: 4, borderRadius: 12, borderWidth: 2, borderColor: colors.blueGrey[300] },
  selected: { borderColor: colors.accent, backgroundColor: `${colors.accent}14` },
});
