import { StyleSheet, View } from 'react-native';
import { OmbrelImageAsset } from 'ombrel_ui_components/src/assets/OmbrelImageAsset';
import { OmbrelAppBar } from 'ombrel_ui_components/src/bars/OmbrelAppBar';
import { OmbrelBusyButton } from 'ombrel_ui_components/src/buttons/OmbrelBusyButton';
import { OmbrelImageButton } from 'ombrel_ui_components/src/buttons/OmbrelImageButton';
import { OmbrelTextField } from 'ombrel_ui_components/src/inputs/OmbrelTextField';
import { AboveKeyboard } from 'ombrel_ui_components/src/layout/AboveKeyboard';
import { FormScrollView } from 'ombrel_ui_components/src/layout/FormScrollView';
import { readingColumn } from 'ombrel_ui_components/src/layout/readingColumn';
import { OmbrelText } from 'ombrel_ui_components/src/text/OmbrelText';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useAskBeforeLeaving } from '../../../../core/navigation/useAskBeforeLeaving';
import type { Id } from '../../../../core/paging';
import { usePresenter } from '../../../../core/state/usePresenter';
import { useStrings } from '../../../../localization/strings';
import { DiscordPresenter } from './DiscordPresenter';

/** Connects a circle with a Discord server through a webhook. */
export default function DiscordPage({ circleId }: { circleId: Id }) {
  const [{ webhook, isConnected }, presenter] = usePresenter(DiscordPresenter, circleId);
  useAskBeforeLeaving({ isNeeded: webhook !== '' && !isConnected, ask: presenter.askToLeave });
  const texts = useStrings();
  const { bottom } = useSafeAreaInsets();
  return (
    <AboveKeyboard style={styles.page}>
      <OmbrelAppBar titleText={texts.linkDiscord} />
      <FormScrollView contentContainerStyle={styles.content}>
        <View style={styles.card}>
          <OmbrelImageAsset name="assets/images/discord.webp" width={32} />
          <View style={styles.texts}>
            <OmbrelText variant="medium16" role="heading">
              {texts.discordIntegrationTitle}
            </OmbrelText>
            <OmbrelText variant="regular14" color={colors.blueGrey[700]}>
              {texts.discordIntegrationDescription}
            </OmbrelText>
          </View>
        </View>
        <OmbrelText variant="medium16">{texts.discordServerWebhook}</OmbrelText>
        <OmbrelTextField
          hint={texts.webhookLabel}
          value={webhook}
          fillColor={colors.blueGrey[200]}
          autoCapitalize="none"
          autoCorrect={false}
          onChanged={presenter.setWebhook}
          suffix={
            webhook === '' ? (
              <OmbrelImageButton
                label={texts.pasteLabel}
                asset="assets/images/paste_icon.webp"
                iconColor={colors.grey[600]}
                onTap={() => void presenter.paste()}
              />
            ) : (
              <OmbrelImageButton
                label={texts.clearLabel}
                asset="assets/images/trash_icon.webp"
                iconColor={colors.pink[500]}
                onTap={() => presenter.setWebhook('')}
              />
            )
          }
        />
      </FormScrollView>
      <View style={[styles.footer, { paddingBottom: bottom + 16 }]}>
        {isConnected && (
          <OmbrelText variant="regular14" color={colors.blueGrey[700]}>
            {texts.serverAlreadyConnected}
          </OmbrelText>
        )}
        {isConnected ? (
          <OmbrelBusyButton
            title={texts.revokeAction}
            wide
            backgroundColor={colors.red[500]}
            onTap={presenter.revoke}
          />
        ) : (
          <OmbrelBusyButton
            title={texts.connect}
            wide
            onTap={webhook === '' ? undefined : presenter.connect}
          />
        )}
      </View>
    </AboveKeyboard>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.grey[100] },
  content: { ...readingColumn, padding: 16, gap: 16 },
  card: { flexDirection: 'row', gap: 16, padding: 16, borderRadius: 16, backgroundColor: colors.blue[100] },
  texts: { flex: 1, gap: 4 },
  footer: { ...readingColumn, paddingHorizontal: 16, paddingTop: 8, gap: 8 },
});
