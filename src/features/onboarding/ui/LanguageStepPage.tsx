import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { OmbrelChip } from 'ombrel_ui_components/src/inputs/OmbrelChip';
import { logTap } from '../../../core/analytics/events';
import { LoadedChoices } from '../../../core/state/LoadedChoices';
import { locate } from '../../../dependency_injection/locator';
import { setAppLocale, useStrings } from '../../../localization/strings';
import { SignInStep } from '../../sign_in/ui/shared/SignInStep';
import type { Language } from '../domain/language';
import { loadLanguages } from '../domain/loadLanguages';
import { OnboardingCoordinator } from '../domain/OnboardingCoordinator';
import { StepFooter } from './StepFooter';

/** Stands in no flow so far. The app speaks what is chosen at once. */
export function LanguageStepPage() {
  const coordinator = locate(OnboardingCoordinator);
  const texts = useStrings();
  const [chosen, setChosen] = useState(coordinator.form.language || texts.language);
  const choose = ({ tag }: Language) => {
    logTap('onboarding_language_select_button', tag);
    setChosen(tag);
    setAppLocale(tag);
  };
  const goOn = () => {
    logTap('onboarding_language_continue_button');
    void coordinator.answer('language', { language: chosen });
  };
  return (
    <SignInStep
      title={texts.selectLanguage}
      hint={texts.whatLanguageDoYouSpeak}
      bottomBar={<StepFooter title={texts.continueLabel} onTap={goOn} />}
    >
      <LoadedChoices load={loadLanguages}>
        {(languages) => (
          <View role="radiogroup" aria-label={texts.selectLanguage} style={styles.grid}>
            {languages.map((language) => (
              <View key={language.tag} style={styles.cell}>
                <OmbrelChip
                  label={`${language.flag} ${language.displayName}`}
                  isSelected={language.tag === chosen}
                  onTap={() => choose(language)}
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
