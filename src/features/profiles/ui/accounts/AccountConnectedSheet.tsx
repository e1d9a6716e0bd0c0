import { StyleSheet, View } from 'react-native';
import type { ImageName } from 'ombrel_ui_components/src/assets/images';
import { OmbrelImageAsset } from 'ombrel_ui_components/src/assets/OmbrelImageAsset';
import { PersonAvatar } from 'ombrel_ui_components/src/avatars/PersonAvatar';
import { SheetBody } from 'ombrel_ui_components/src/sheets/SheetBody';
import { SheetDragHandle } from 'ombrel_ui_components/src/sheets/SheetDragHandle';
import { OmbrelText } from 'ombrel_ui_components/src/text/OmbrelText';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import { UserStore } from '../../../../core/session/UserStore';
import { useStore } from '../../../../core/state/useStore';
import { locate } from '../../../../dependency_injection/locator';
import { useStrings } from '../../../../localization/strings';
import type { LinkedAccount, SocialNetworkType } from '../../domain/linkedAccount';
import { networkOf } from './socialNetworks';
import { SocialAccountRow } from './SocialAccountRow';

type Props = { type: SocialNetworkType; account: LinkedAccount; onOpen: () => void };

export function AccountConnectedSheet({ type, account, onOpen }: Props) {
  const { congratulations, accountConnectedMessage } = useStrings();
  const { user } = useStore(locate(UserStore));
  const { name, logo } = networkOf(type);
  return (
    <View style={styles.sheet}>
      <SheetDragHandle />
      <SheetBody gap={16}>
        <View style={styles.link}>
          <PersonAvatar person={user} size={72} />
          <View style={styles.logos}>
            <View style={styles.line} />
            <LogoDisc logo={logo} />
            <OmbrelImageAsset name="assets/images/green_checkmark.webp" width={39} />
            <LogoDisc logo="assets/images/ombrel_logo.webp" />
          </View>
          <PersonAvatar person={user} size={72} />
        </View>
        <View style={styles.texts}>
          <OmbrelText variant="semiBold18" role="heading" color={colors.blueGrey[800]}>
            {congratulations}
          </OmbrelText>
          <OmbrelText variant="regular16" color={colors.blueGrey[600]}>
            {accountConnectedMessage(name)}
          </OmbrelText>
        </View>
        <SocialAccountRow type={type} account={account} onOpen={onOpen} />
      </SheetBody>
    </View>
  );
}

const LogoDisc = ({ logo }: { logo: ImageName }) => (
  <View style={styles.disc}>
    <OmbrelImageAsset name={logo} width={18} height={18} />
  </View>
);

const styles = StyleSheet.create({
  sheet: { flexShrink: 1, gap: 16, paddingHorizontal: 24, paddingVertical: 20 },
  link: { flexDirection: 'row', alignItems: 'center' },
  logos: { flex: 1, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-evenly' },
  line: { position: 'absolute', left: 0, right: 0, height: 2, backgroundColor: colors.blueGrey[500] },
  disc: {
    width: 32,
    height: 32,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: 16,
    borderColor: colors.blueGrey[400],
    backgroundColor: '#FFFFFF',
  },
  texts: { gap: 6 },
});
