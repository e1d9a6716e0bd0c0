import { StyleSheet, View } from 'react-native';
import { OmbrelButton } from 'ombrel_ui_components/src/buttons/OmbrelButton';
import { OmbrelTextButton } from 'ombrel_ui_components/src/buttons/OmbrelTextButton';
import { SheetText } from 'ombrel_ui_components/src/sheets/SheetText';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import { copyToClipboard } from '../../../../core/device/clipboard';
import { openPage } from '../../../../core/navigation/navigation';
import { openSheet } from '../../../../core/overlays/overlays';
import { showToast } from '../../../../core/overlays/showToast';
import { showFailureToast } from '../../../../core/overlays/showFailureToast';
import type { Id } from '../../../../core/paging';
import { delay } from '../../../../core/delay';
import { locate } from '../../../../dependency_injection/locator';
import { strings, useStrings } from '../../../../localization/strings';
import { CircleStore } from '../../domain/CircleStore';

type InviteMethod = 'people' | 'link';

/** Lets the user invite others to a circle by username, or copy its link. Resolves when that is done. */
export async function openInviteOptions(circleId: Id) {
  const method = await openSheet<InviteMethod>((close) => <InviteOptionsSheet onChoose={close} />);
  if (method === 'people') await openPage('InviteToCircle', { circleId });
  if (method !== 'link') return;
  const isCopied = await copyToClipboard(locate(CircleStore).get(circleId)?.shareLink ?? '');
  if (!isCopied) return void showFailureToast();
  void showToast({ icon: '📋', text: strings().invitationLinkCopied }, delay(4000));
}

function InviteOptionsSheet({ onChoose }: { onChoose: (method?: InviteMethod) => void }) {
  const { inviteUsers, inviteByUsername, copyInviteLink, closeAction } = useStrings();
  return (
    <View style={styles.sheet}>
      <SheetText title={inviteUsers} />
      <OmbrelButton title={inviteByUsername} wide onTap={() => onChoose('people')} />
      <OmbrelButton
        title={copyInviteLink}
        style="outlined"
        wide
        contentColor={colors.blue[600]}
        onTap={() => onChoose('link')}
      />
      <OmbrelTextButton title={closeAction} onTap={() => onChoose()} />
    </View>
  );
}

const styles = StyleSheet.create({ sheet: { padding: 20, paddingBottom: 8, gap: 12 } });
