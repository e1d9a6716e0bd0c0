import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { OmbrelButton } from 'ombrel_ui_components/src/buttons/OmbrelButton';
import { OmbrelTextButton } from 'ombrel_ui_components/src/buttons/OmbrelTextButton';
import { OmbrelChip } from 'ombrel_ui_components/src/inputs/OmbrelChip';
import { SheetBody } from 'ombrel_ui_components/src/sheets/SheetBody';
import { SheetText } from 'ombrel_ui_components/src/sheets/SheetText';
import { openSheet } from '../../../../core/overlays/overlays';
import { useStrings } from '../../../../localization/strings';
import type { Language } from '../../../onboarding/domain/language';
import { getEnabledLanguages } from '../../../onboarding/domain/getEnabledLanguages';
import { LoadedChoices } from '../../../../core/state/LoadedChoices';

export const chooseCircleLanguage = (current: Language) =>
  openSheet<Language>((close) => <LanguagePicker current={current} onClose={close} />);

function LanguagePicker({ current, onClose }: { current: Language; onClose: (language?: Language) => void }) {
  const [selectedLanguage, setSelectedLanguage] = useState(current);
  const { primaryLanguage, confirm, cancel } = useStrings();
  return (
    <View style={styles.sheet}>
      <SheetText title={primaryLanguage} />
      <SheetBody>
        <LoadedChoices load={getEnabledLanguages}>
          {(languages) => (
            <View role="radiogroup" aria-label={primaryLanguage}>
              {languages.map((language) => (
                <OmbrelChip
                  key={language.tag}
                  label={`${language.flag} ${language.displayName}`}
                  isSelected={language.tag === selectedLanguage.tag}
                  onTap={() => setSelectedLanguage(language)}
                />
              ))}
            </View>
          )}
        </LoadedChoices>
      </SheetBody>
      <View>
        <OmbrelButton title={confirm} wide onTap={() => onClose(selectedLanguage)} />
        <OmbrelTextButton title={cancel} onTap={() => onClose()} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({ sheet: { flexShrink: 1, padding: 20, paddingBottom: 8, gap: 16 } });
