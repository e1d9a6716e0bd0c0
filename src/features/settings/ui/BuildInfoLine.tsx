import { StyleSheet, View } from 'react-native';
import { OmbrelImageAsset } from 'ombrel_ui_components/src/assets/OmbrelImageAsset';
import { OmbrelPressable } from 'ombrel_ui_components/src/buttons/OmbrelPressable';
import { OmbrelTextButton } from 'ombrel_ui_components/src/buttons/OmbrelTextButton';
import { OmbrelText } from 'ombrel_ui_components/src/text/OmbrelText';
import { centeredText } from 'ombrel_ui_components/src/text/centeredText';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import { appInfo } from '../../../core/device/appInfo';
import { copyToClipboard } from '../../../core/device/clipboard';
import { openSheet } from '../../../core/overlays/overlays';
import { showFailureToast } from '../../../core/overlays/showFailureToast';
import { useStrings } from '../../../localization/strings';
import { openDeveloperMenu } from '../../developer_menu/domain/openDeveloperMenu';

const { version, buildNumber, storeName, device } = appInfo;
/** Browser builds have no build number. */
const build = `${version}${buildNumber && ` (${buildNumber})`} - ${storeName}`;
const nameAndBuild = `Ombrel ${build}`;

/** Shows the version and build. A tap copies them and the device model, for bug reports. */
export function BuildInfoLine() {
  return (
    <OmbrelPressable onTap={() => void copyBuildInfo()} onLongPress={openDeveloperMenu} style={styles.line}>
      <OmbrelText variant="regular14" color={colors.blueGrey[600]} style={centeredText}>
        {build}
      </OmbrelText>
    </OmbrelPressable>
  );
}

async function copyBuildInfo() {
  const text = `${nameAndBuild}\nsystem: ${device.platform}\ndevice: ${device.model}`;
  if (!(await copyToClipboard(text))) return void showFailureToast();
  await openSheet((close) => <BuildInfoCopiedSheet onClose={() => close()} />);
}

function BuildInfoCopiedSheet({ onClose }: { onClose: () => void }) {
  const texts = useStrings();
  return (
    <View style={styles.sheet}>
      <View style={styles.title}>
        <OmbrelImageAsset name="assets/images/checkbox_square.webp" width={24} />
        <OmbrelText variant="medium19" role="heading" style={styles.shrinks}>
          {texts.buildInfoCopied}
        </OmbrelText>
      </View>
      {[
        nameAndBuild,
        texts.systemInfoLine(device.platform, device.osVersion),
        texts.deviceInfoLine(device.model),
      ].map((line) => (
        <OmbrelText key={line} variant="regular14">
          {line}
        </OmbrelText>
      ))}
      <OmbrelTextButton title={texts.closeAction} onTap={onClose} />
    </View>
  );
}

const styles = StyleSheet.create({
  line: { minHeight: 44, justifyContent: 'center', paddingHorizontal: 24 },
  sheet: { gap: 16, padding: 20, paddingBottom: 8 },
  title: { flexDirection: 'row', alignItems: 'center', gap: 8, marginBottom: 4 },
  shrinks: { flexShrink: 1 },
});
