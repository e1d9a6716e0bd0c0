import { StyleSheet, View } from 'react-native';
import { OmbrelImageAsset } from 'ombrel_ui_components/src/assets/OmbrelImageAsset';
import { OmbrelPressable } from 'ombrel_ui_components/src/buttons/OmbrelPressable';
import { OmbrelTextButton } from 'ombrel_ui_components/src/buttons/OmbrelTextButton';
import { ScrolledPage } from 'ombrel_ui_components/src/layout/ScrolledPage';
import { OmbrelLoader } from 'ombrel_ui_components/src/signs/OmbrelLoader';
import { OmbrelLink } from 'ombrel_ui_components/src/text/OmbrelLink';
import { OmbrelText } from 'ombrel_ui_components/src/text/OmbrelText';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import { openPrivacyPolicy } from '../../../../core/legalLinks';
import { usePresenter } from '../../../../core/state/usePresenter';
import { useStrings } from '../../../../localization/strings';
import type { LinkedAccounts, SocialNetworkType } from '../../domain/linkedAccount';
import { ConnectedAccountsPresenter } from './ConnectedAccountsPresenter';
import { SocialAccountRow } from './SocialAccountRow';
import { socialNetworks } from './socialNetworks';

/** The user's accounts at other services, and the services that can be added. */
export default function ConnectedAccountsPage() {
  const [{ accounts, isBusy }, presenter] = usePresenter(ConnectedAccountsPresenter);
  const texts = useStrings();
  return (
    <View style={styles.page}>
      <ScrolledPage title={texts.connectAccounts} style={styles.content}>
        <View style={styles.card}>
          <OmbrelText variant="semiBold16">{texts.addAccountsToProfile}</OmbrelText>
          <OmbrelText variant="regular14" color={colors.blueGrey[700]}>
            {texts.connectedAccountsPrivacyNote}
            <OmbrelLink title={texts.privacyPolicy} onTap={openPrivacyPolicy} style={styles.link} />
          </OmbrelText>
        </View>
        {accounts ? (
          <Accounts accounts={accounts} presenter={presenter} />
        ) : (
          !isBusy && <OmbrelTextButton title={texts.tryAgain} onTap={() => void presenter.load()} />
        )}
      </ScrolledPage>
      {isBusy && (
        <View style={styles.loading}>
          <OmbrelLoader />
        </View>
      )}
    </View>
  );
}

type AccountsProps = { accounts: LinkedAccounts; presenter: ConnectedAccountsPresenter };

function Accounts({ accounts, presenter }: AccountsProps) {
  const texts = useStrings();
  const linked = socialNetworks.flatMap(({ type }) => {
    const account = accounts[type];
    return account ? [{ type, account }] : [];
  });
  const notLinked = socialNetworks.filter(({ type }) => !accounts[type]);
  return (
    <>
      {linked.length > 0 && (
        <View style={styles.section}>
          <OmbrelText variant="semiBold16" role="heading">
            {texts.connectedAccountsTitle}
          </OmbrelText>
          {linked.map(({ type, account }) => (
            <SocialAccountRow
              key={type}
              type={type}
              account={account}
              onOpen={() => presenter.openAccount(account)}
              onUnlink={() => void presenter.unlink(type)}
            />
          ))}
        </View>
      )}
      {notLinked.length > 0 && (
        <View style={styles.section}>
          <OmbrelText variant="semiBold16" role="heading">
            {texts.connectAccounts}
          </OmbrelText>
          <ConnectSocialAccountsGrid
            networks={notLinked}
            onConnect={(type) => void presenter.connect(type)}
          />
        </View>
      )}
    </>
  );
}

type GridProps = { networks: typeof socialNetworks; onConnect: (type: SocialNetworkType) => void };

const ConnectSocialAccountsGrid = ({ networks, onConnect }: GridProps) => (
  <View style={styles.grid}>
    {networks.map(({ type, name, logo }) => (
      <OmbrelPressable key={type} label={name} onTap={() => onConnect(type)} style={styles.tile}>
        <OmbrelImageAsset name={logo} width={40} />
      </OmbrelPressable>
    ))}
  </View>
);

const styles = StyleSheet.create({
  page: { flex: 1 },
  content: { padding: 16, gap: 24 },
  card: { gap: 8, padding: 16, borderRadius: 12, backgroundColor: '#F7F7FE' },
  link: { color: colors.blue[600] },
  section: { gap: 8 },
  grid: { flexDirection: 'row', gap: 8 },
  // Each tile is a third of the row, even if there are fewer than three.
  tile: {
    width: '31.5%',
    aspectRatio: 1,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 12,
    backgroundColor: '#F7F7FE',
  },
  loading: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    pointerEvents: 'none',
  },
});
