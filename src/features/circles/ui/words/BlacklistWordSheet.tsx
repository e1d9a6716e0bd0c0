import { StyleSheet, View } from 'react-native';
import { OmbrelBusyButton } from 'ombrel_ui_components/src/buttons/OmbrelBusyButton';
import { OmbrelTextButton } from 'ombrel_ui_components/src/buttons/OmbrelTextButton';
import { OmbrelTextField } from 'ombrel_ui_components/src/inputs/OmbrelTextField';
import { SheetBody } from 'ombrel_ui_components/src/sheets/SheetBody';
import { SheetText } from 'ombrel_ui_components/src/sheets/SheetText';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import type { Id } from '../../../../core/paging';
import { usePresenter } from '../../../../core/state/usePresenter';
import { useStrings } from '../../../../localization/strings';
import { wordsIn } from '../../domain/blacklistedWords';
import { BlacklistWordPresenter } from './BlacklistWordPresenter';

interface Props {
  circleId: Id;
  /** The one to change; "" for new ones. */
  word: string;
  onClose: (isSaved?: true) => void;
}

export function BlacklistWordSheet({ circleId, word, onClose }: Props) {
  const [{ text }, presenter] = usePresenter(BlacklistWordPresenter, circleId, word, onClose);
  const texts = useStrings();
  return (
    <View style={styles.sheet}>
      <SheetBody gap={16}>
        <SheetText title={texts.blacklistingAWord} text={texts.separateWordsWithComma} />
        <OmbrelTextField
          hint={texts.theWord}
          value={text}
          fillColor={colors.blueGrey[200]}
          autoCapitalize="none"
          autoCorrect={false}
          onChanged={presenter.write}
        />
      </SheetBody>
      <View>
        <OmbrelBusyButton
          title={texts.addWordToBlacklist}
          style="outlined"
          contentColor={colors.red[600]}
          wide
          onTap={wordsIn(text).length > 0 ? presenter.submit : undefined}
        />
        <OmbrelTextButton title={texts.cancel} onTap={presenter.cancel} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({ sheet: { flexShrink: 1, padding: 20, gap: 16 } });
