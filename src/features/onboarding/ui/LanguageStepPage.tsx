import { StyleSheet, View } from 'react-native';
import { OmbrelChip } from 'ombrel_ui_components/src/inputs/OmbrelChip';
import { LoadedChoices } from '../../../core/state/LoadedChoices';
import { usePresenter } from '../../../core/state/usePresenter';
import { useStrings } from '../../../localization/strings';
import { SignInStep } from '../../sign_in/ui/shared/SignInStep';
import { getEnabledLanguages } from '../domain/getEnabledLanguages';
import { LanguageStepPresenter } from './LanguageStepPresenter';
import { StepFooter } from './StepFooter';

/** Switches the app to the chosen language at once. This page isn't part of any flow yet. */
export function LanguageStepPage() {
  const [{ selectedTag }, presenter] = usePresenter(LanguageStepPresenter);
  const texts = useStrings();
  return (
    <SignInStep
      title={texts.selectLanguage}
      hint={texts.whatLanguageDoYouSpeak}
      bottomBar={<StepFooter title={texts.continueLabel} onTap={presenter.goToNextStep} />}
    >
      <LoadedChoices load={getEnabledLanguages}>
        {(languages) => (
          <View role="radiogroup" aria-label={texts.selectLanguage} style={styles.grid}>
            {languages.map((language) => (
              <View key={language.tag} style={styles.cell}>
                <OmbrelChip
                  label={`${language.flag} ${language.displayName}`}
                  isSelected={language.tag === selectedTag}
                  onTap={() => presenter.choose(language)}
                />
              </View>
            ))}
          </View>
        )}
      </LoadedChoices>
    </SignInStep>
  );
}

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', rowGap: 8 },
  cell: { width: '50%', paddingHorizontal: 4 },
});
