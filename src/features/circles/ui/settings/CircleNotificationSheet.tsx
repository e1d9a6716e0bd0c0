import { StyleSheet, View } from 'react-native';
import { OmbrelButton } from 'ombrel_ui_components/src/buttons/OmbrelButton';
import { OmbrelTextButton } from 'ombrel_ui_components/src/buttons/OmbrelTextButton';
import { OmbrelTextField } from 'ombrel_ui_components/src/inputs/OmbrelTextField';
import { SheetBody } from 'ombrel_ui_components/src/sheets/SheetBody';
import { SheetText } from 'ombrel_ui_components/src/sheets/SheetText';
import { centeredText } from 'ombrel_ui_components/src/text/centeredText';
import { OmbrelText } from 'ombrel_ui_components/src/text/OmbrelText';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import { showNotImplemented } from '../../../../core/overlays/showNotImplemented';
import { useStrings } from '../../../../localization/strings';

/** The form for a notification to all members. Not implemented yet: it sends nothing. */
export function CircleNotificationSheet({ onClose }: { onClose: (isSent: boolean) => void }) {
  const texts = useStrings();
  const field = { fillColor: colors.grey[200], onChanged: () => void showNotImplemented() };
  return (
    <View style={styles.sheet}>
      <SheetBody gap={12}>
        <SheetText title={texts.sendPushNotificationToCircle} />
        <OmbrelTextField {...field} hint={texts.pastePostLinkHint} minLines={2} maxLines={2} />
        <OmbrelTextField {...field} hint={texts.notificationBodyHint} minLines={4} maxLines={10} />
        <OmbrelText variant="regular14" color={colors.grey[700]} style={centeredText}>
          {texts.circlePushNotificationInfo}
        </OmbrelText>
      </SheetBody>
      <OmbrelButton
        title={texts.sendCirclePushNotification}
        leadingIcon="assets/images/notification.webp"
        contentColor={colors.grey[100]}
        onTap={() => onClose(true)}
      />
      <OmbrelTextButton title={texts.cancel} onTap={() => onClose(false)} />
    </View>
  );
}

const styles = StyleSheet.create({ sheet: { flexShrink: 1, padding: 20, paddingBottom: 8, gap: 12 } });
