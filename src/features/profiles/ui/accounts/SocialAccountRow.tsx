import { OmbrelImageAsset } from 'ombrel_ui_components/src/assets/OmbrelImageAsset';
import { OmbrelImageButton } from 'ombrel_ui_components/src/buttons/OmbrelImageButton';
import { OmbrelListTile } from 'ombrel_ui_components/src/rows/OmbrelListTile';
import { useOmbrelTheme } from 'ombrel_ui_components/src/OmbrelUiProvider';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import { useStrings } from '../../../../localization/strings';
import type { LinkedAccount, SocialNetworkType } from '../../domain/linkedAccount';
import { networkOf } from './socialNetworks';

interface Props {
  type: SocialNetworkType;
  account: LinkedAccount;
  onOpen: () => void;
  onUnlink?: () => void;
}

export function SocialAccountRow({ type, account, onOpen, onUnlink }: Props) {
  const { connectedAt, openAccountLabel, unlinkAccountLabel } = useStrings();
  const { semiBold16, regular14 } = useOmbrelTheme().textStyles;
  const { name, logo } = networkOf(type);
  return (
    <OmbrelListTile
      height={75}
      leading={<OmbrelImageAsset name={logo} width={20} />}
      title={account.name || name}
      titleStyle={[semiBold16, { color: colors.blueGrey[800] }]}
      titleBadge={<OmbrelImageAsset name="assets/images/verification_badge_grey.webp" width={14} />}
      subtitle={connectedAt(account.linkedDate)}
      subtitleMaxLines={2}
      subtitleStyle={[regular14, { color: colors.blueGrey[600] }]}
      trailing={
        <>
          <OmbrelImageButton
            label={openAccountLabel(name)}
            asset="assets/images/navigate_out.webp"
            iconColor={colors.blueGrey[500]}
            size={44}
            padding={10}
            onTap={onOpen}
          />
          {onUnlink && (
            <OmbrelImageButton
              label={unlinkAccountLabel(name)}
              asset="assets/images/close.webp"
              iconColor={colors.red[500]}
              size={44}
              padding={10}
              onTap={onUnlink}
            />
          )}
        </>
      }
      style={{ borderWidth: 1, borderColor: colors.blueGrey[400], borderRadius: 12, paddingRight: 4 }}
    />
  );
}
