import { StyleSheet, View } from 'react-native';
import { OmbrelButton } from 'ombrel_ui_components/src/buttons/OmbrelButton';
import { OmbrelTextButton } from 'ombrel_ui_components/src/buttons/OmbrelTextButton';
import { useBusy } from 'ombrel_ui_components/src/buttons/useBusy';
import { OmbrelTextField } from 'ombrel_ui_components/src/inputs/OmbrelTextField';
import { FormFields } from 'ombrel_ui_components/src/layout/FormFields';
import { SheetBody } from 'ombrel_ui_components/src/sheets/SheetBody';
import { SheetText } from 'ombrel_ui_components/src/sheets/SheetText';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import type { Id } from '../../../../core/paging';
import { usePresenter } from '../../../../core/state/usePresenter';
import { useStrings } from '../../../../localization/strings';
import { splitWords } from '../../domain/blacklistedWords';
import { BlacklistWordPresenter } from './BlacklistWordPresenter';

interface Props {
  circleId: Id;
  /** The word to replace; "" to add new ones. */
  word: string;
  onClose: () => void;
}

export function BlacklistWordSheet({ circleId, word, onClose }: Props) {
  const [{ text }, presenter] = usePresenter(BlacklistWordPresenter, circleId, word, onClose);
  const { isBusy, run } = useBusy();
  const texts = useStrings();
  return (
    <View style={styles.sheet}>
      <SheetBody gap={16}>
        <SheetText title={texts.blacklistingAWord} text={texts.separateWordsWithComma} />
        <FormFields isSaving={isBusy}>
          <OmbrelTextField
            hint={texts.theWord}
            value={text}
            fillColor={colors.blueGrey[200]}
            autoCapitalize="none"
            autoCorrect={false}
            onChanged={presenter.setText}
          />
        </FormFields>
      </SheetBody>
      <View>
        <OmbrelButton
          title={texts.addWordToBlacklist}
          style="outlined"
          contentColor={colors.red[600]}
          wide
          busy={isBusy}
          onTap={splitWords(text).length > 0 ? () => void run(presenter.submit) : undefined}
        />
        <OmbrelTextButton title={texts.cancel} onTap={presenter.cancel} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({ sheet: { flexShrink: 1, padding: 20, gap: 16 } });
