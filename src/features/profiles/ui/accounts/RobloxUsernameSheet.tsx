import { StyleSheet, View } from 'react-native';
import { OmbrelImageAsset } from 'ombrel_ui_components/src/assets/OmbrelImageAsset';
import { OmbrelBusyButton } from 'ombrel_ui_components/src/buttons/OmbrelBusyButton';
import { OmbrelTextButton } from 'ombrel_ui_components/src/buttons/OmbrelTextButton';
import { OmbrelTextField } from 'ombrel_ui_components/src/inputs/OmbrelTextField';
import { SheetBody } from 'ombrel_ui_components/src/sheets/SheetBody';
import { SheetDragHandle } from 'ombrel_ui_components/src/sheets/SheetDragHandle';
import { centeredText } from 'ombrel_ui_components/src/text/centeredText';
import { OmbrelText } from 'ombrel_ui_components/src/text/OmbrelText';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import { usePresenter } from '../../../../core/state/usePresenter';
import { useStrings } from '../../../../localization/strings';
import { RobloxSheetPresenter } from './RobloxSheetPresenter';

type Props = { onClose: () => void; onConnectAccounts: () => void };

/** Links a Roblox username to the user's profile. */
export function RobloxUsernameSheet({ onClose, onConnectAccounts }: Props) {
  const [{ username, isAdded, isEditing, isLoading }, presenter] = usePresenter(
    RobloxSheetPresenter,
    onClose,
  );
  const texts = useStrings();
  return (
    <View style={styles.sheet}>
      <SheetDragHandle />
      <SheetBody gap={12}>
        <View style={styles.header}>
          <OmbrelImageAsset name="assets/images/roblox_title.webp" width={194} />
          <OmbrelText variant="bold22" role="heading">
            {isAdded ? texts.accountAddedTitle : texts.addAccountAction}
          </OmbrelText>
          <OmbrelText variant="regular16" style={centeredText}>
            {isAdded ? texts.robloxAccountAdded : texts.enterRobloxUsernameHint}
          </OmbrelText>
        </View>
        <OmbrelTextField
          hint={texts.enterRobloxUsername}
          value={username}
          onChanged={presenter.changeUsername}
          loading={isLoading}
          autoCapitalize="none"
          autoCorrect={false}
          fillColor={colors.blueGrey[200]}
        />
        <OmbrelText variant="regular14" color={colors.grey[600]}>
          {isAdded ? texts.checkUsernameHint : texts.correctUsernameHint}
        </OmbrelText>
      </SheetBody>
      <View>
        {isEditing || isLoading ? (
          <OmbrelBusyButton
            title={texts.done}
            wide
            onTap={username.trim() === '' || isLoading ? undefined : presenter.link}
          />
        ) : (
          <OmbrelTextButton title={texts.editUsernameAction} onTap={presenter.edit} />
        )}
        <OmbrelTextButton title={texts.connectAccounts} onTap={onConnectAccounts} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  sheet: { flexShrink: 1, gap: 16, paddingHorizontal: 24, paddingTop: 20, paddingBottom: 8 },
  header: { alignItems: 'center', gap: 8 },
});
