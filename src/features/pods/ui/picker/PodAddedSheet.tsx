import { StyleSheet, View } from 'react-native';
import { OmbrelImageAsset } from 'ombrel_ui_components/src/assets/OmbrelImageAsset';
import { OmbrelAvatar } from 'ombrel_ui_components/src/avatars/OmbrelAvatar';
import { OmbrelImageOrEmojiAvatar } from 'ombrel_ui_components/src/avatars/OmbrelImageOrEmojiAvatar';
import { OmbrelButton } from 'ombrel_ui_components/src/buttons/OmbrelButton';
import { OmbrelTextButton } from 'ombrel_ui_components/src/buttons/OmbrelTextButton';
import { circleAvatarProps } from 'ombrel_ui_components/src/posts/postShapes';
import { SheetBody } from 'ombrel_ui_components/src/sheets/SheetBody';
import { SheetDragHandle } from 'ombrel_ui_components/src/sheets/SheetDragHandle';
import { OmbrelText } from 'ombrel_ui_components/src/text/OmbrelText';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import type { Id } from '../../../../core/paging';
import { useStrings } from '../../../../localization/strings';
import type { Circle } from '../../../circles/domain/circle';
import { usePod } from '../../domain/PodStore';

interface Props {
  podId: Id;
  circle: Circle;
  onClose: (wantsToLaunch?: true) => void;
}

/** Shown after a pod was added to a circle. Has a button to launch it there. */
export function PodAddedSheet({ podId, circle, onClose }: Props) {
  const pod = usePod(podId);
  const texts = useStrings();
  if (!pod) return null;
  return (
    <View style={styles.sheet}>
      <SheetDragHandle />
      <SheetBody gap={16}>
        <View style={styles.pictures}>
          <OmbrelAvatar image={pod.imageUrl} size={80} contentFit="cover" />
          <View style={styles.connection}>
            <OmbrelImageAsset
              name="assets/images/interrupted_line.webp"
              fit="cover"
              style={styles.dashedLine}
            />
            <OmbrelImageAsset name="assets/images/rounded_green_check.webp" width={40} height={40} />
          </View>
          <OmbrelImageOrEmojiAvatar {...circleAvatarProps(circle)} size={80} emojiSize={40} />
        </View>
        <View style={styles.texts}>
          <OmbrelText variant="semiBold18" role="heading" color={colors.blueGrey[800]}>
            {texts.congratulations}
          </OmbrelText>
          <OmbrelText variant="regular16" color={colors.blueGrey[600]}>
            {texts.podAddedToCircle(pod.name, circle.name)}
          </OmbrelText>
        </View>
      </SheetBody>
      <View>
        <OmbrelButton
          title={texts.launch}
          leadingIcon="assets/images/pod_robot.webp"
          backgroundColor={colors.purple[500]}
          contentColor={colors.grey[100]}
          wide
          onTap={() => onClose(true)}
        />
        <OmbrelTextButton title={texts.closeAction} onTap={() => onClose()} textStyle={styles.close} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  sheet: { flexShrink: 1, paddingTop: 12, paddingHorizontal: 24, paddingBottom: 8, gap: 16 },
  pictures: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  connection: { flex: 1, height: 40, alignItems: 'center' },
  dashedLine: { position: 'absolute', top: 19, width: '100%', height: 2 },
  texts: { gap: 6 },
  close: { fontSize: 15, lineHeight: 18, fontWeight: '500', color: colors.blueGrey[700] },
});
