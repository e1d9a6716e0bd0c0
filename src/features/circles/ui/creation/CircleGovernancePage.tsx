import { View } from 'react-native';
import { OptionRadioRow } from 'ombrel_ui_components/src/inputs/OptionRadioRow';
import { OmbrelText } from 'ombrel_ui_components/src/text/OmbrelText';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import { usePresenter } from '../../../../core/state/usePresenter';
import { useStrings } from '../../../../localization/strings';
import type { CreatedCircle } from '../../domain/openCircleCreation';
import { CircleGovernancePresenter } from './CircleGovernancePresenter';
import { NewCirclePanel } from './NewCirclePanel';

/** Chooses whether the director or the members decide in the new circle. */
export default function CircleGovernancePage(circle: CreatedCircle) {
  const [{ changes, isSaving }, presenter] = usePresenter(CircleGovernancePresenter, circle);
  const texts = useStrings();
  const kinds = [
    ['DIRECTOR', texts.directorLedOption],
    ['DEMOCRATIC', texts.democraticLedOption],
  ] as const;
  return (
    <NewCirclePanel
      image="assets/images/rule_book.webp"
      title={texts.howAreCirclesGoverned}
      text={texts.directorMakesRules}
      button={texts.continueLabel}
      isLoading={isSaving}
      onTap={() => void presenter.save()}
    >
      <OmbrelText variant="medium18">{texts.whoMakesDecisions}</OmbrelText>
      <View role="radiogroup" aria-label={texts.whoMakesDecisions}>
        {kinds.map(([kind, label]) => (
          <OptionRadioRow
            key={kind}
            label={label}
            isSelected={kind === (changes.kind ?? 'DIRECTOR')}
            onSelect={() => presenter.change({ kind })}
          />
        ))}
      </View>
      <OmbrelText variant="regular14" color={colors.blueGrey[700]}>
        {texts.democraticIsFinalNote}
      </OmbrelText>
    </NewCirclePanel>
  );
}
