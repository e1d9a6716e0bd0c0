import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { OmbrelImageAsset } from 'ombrel_ui_components/src/assets/OmbrelImageAsset';
import { OmbrelButton } from 'ombrel_ui_components/src/buttons/OmbrelButton';
import { OmbrelImageButton } from 'ombrel_ui_components/src/buttons/OmbrelImageButton';
import { OmbrelPressable } from 'ombrel_ui_components/src/buttons/OmbrelPressable';
import { OmbrelSwitch } from 'ombrel_ui_components/src/inputs/OmbrelSwitch';
import { ScrolledPage } from 'ombrel_ui_components/src/layout/ScrolledPage';
import { OmbrelText } from 'ombrel_ui_components/src/text/OmbrelText';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import { usePresenter } from '../../../../core/state/usePresenter';
import { DeveloperMenuPresenter } from './DeveloperMenuPresenter';

export default function DeveloperMenuPage() {
  const [{ environment, extraHeaders, shortLivedTokens }, presenter] = usePresenter(DeveloperMenuPresenter);
  const headers = Object.entries(extraHeaders);
  return (
    <ScrolledPage title="Debug screen" bottomSpace={16} style={styles.content}>
      {headers.length > 0 && (
        <Warning text="You have custom headers set, if you encounter any problems with backend, make sure to first clear them" />
      )}
      {shortLivedTokens && (
        <Warning text="You've enabled short-lived auth tokens, if you're not testing token refresh, please disable this option to save some bandwidth for your app and backend" />
      )}
      <Section title="Select backend environment">
        {(['staging', 'production'] as const).map((slug) => (
          <OmbrelPressable
            key={slug}
            role="radio"
            checked={slug === environment}
            style={styles.row}
            onTap={() => presenter.changeEnvironment(slug)}
          >
            <View style={styles.check}>
              {slug === environment && (
                <OmbrelImageAsset name="assets/images/done.webp" width={20} color={colors.grey[900]} />
              )}
            </View>
            <OmbrelText
              variant={slug === environment ? 'bold16' : 'regular16'}
              style={slug === environment && styles.chosen}
            >
              {slug}
            </OmbrelText>
          </OmbrelPressable>
        ))}
      </Section>
      <View style={styles.buttons}>
        <OmbrelButton title="Log Console" wide onTap={presenter.openLogConsole} />
        <OmbrelButton title="Features index page" wide onTap={presenter.openFeaturesIndex} />
        <OmbrelButton title="Feature flags" wide onTap={presenter.openFeatureFlags} />
        <OmbrelButton title="Restart app" wide onTap={presenter.restartApp} />
      </View>
      <Section title="Auth token">
        <Explanation text="allows for managing and testing aut token refresh" />
        <OmbrelButton title="Simulate invalid token" onTap={() => void presenter.invalidateToken()} />
        <Explanation text='this will replace the auth token saved internally to an invalid one, so as soon as you trigger any backend call (by opening new screen or triggering action) the app should log you out. WARNING: This will not trigger "refresh token" functionality' />
        <View style={styles.row}>
          <OmbrelText variant="bold16" style={styles.grows}>
            enable short-lived tokens
          </OmbrelText>
          <OmbrelSwitch
            label="enable short-lived tokens"
            value={shortLivedTokens}
            onChanged={presenter.setShortLivedTokens}
          />
        </View>
        <Explanation text="when enabled, on next sign in / sign up attempt, the app will ask backend for issuing a short-lived auth token (20 seconds). In order to test token refresh, you have to log out and then log in into the app with this swith checked. REMEMBER! to turn this option off when you're done testing auth token refresh" />
      </Section>
      <Section title="Additional GraphQL Headers">
        <Explanation text="here you can specify additional HTTP headers that will be added to every query and mutation in graphQL. This is useful if you want to test on various feature environments specified in backend" />
        <View style={styles.row}>
          <Cell text="Key" isBold />
          <Cell text="Value" isBold />
          <View style={styles.tool} />
        </View>
        {headers.length === 0 && <OmbrelText variant="regular14">No additional headers specified</OmbrelText>}
        {headers.map(([name, value]) => (
          <View key={name} style={styles.row}>
            <Cell text={name} />
            <Cell text={value} />
            <View style={styles.tool}>
              <OmbrelImageButton
                label={`remove ${name}`}
                asset="assets/images/delete.webp"
                onTap={() => presenter.removeHeader(name)}
              />
            </View>
          </View>
        ))}
        <OmbrelButton title="Add header" onTap={() => void presenter.addHeader()} />
      </Section>
    </ScrolledPage>
  );
}

const Warning = ({ text }: { text: string }) => (
  <View style={styles.warning}>
    <OmbrelImageAsset name="assets/images/warning_filled.webp" width={24} color="#FFFFFF" />
    <OmbrelText variant="bold14" color="#FFFFFF" style={styles.grows}>
      {text}
    </OmbrelText>
  </View>
);

const Section = ({ title, children }: { title: string; children: ReactNode }) => (
  <View style={styles.section}>
    <OmbrelText variant="bold16" role="heading">
      {title}
    </OmbrelText>
    {children}
  </View>
);

const Explanation = ({ text }: { text: string }) => (
  <OmbrelText variant="regular14" color={colors.blueGrey[600]}>
    {text}
  </OmbrelText>
);

const Cell = ({ text, isBold }: { text: string; isBold?: boolean }) => (
  <OmbrelText variant={isBold ? 'bold14' : 'regular14'} style={styles.grows}>
    {text}
  </OmbrelText>
);

const styles = StyleSheet.create({
  content: { padding: 8, gap: 16 },
  // Dark enough for white text.
  warning: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    padding: 16,
    borderRadius: 16,
    backgroundColor: '#9A5B00',
  },
  section: {
    gap: 12,
    padding: 16,
    borderRadius: 16,
    borderWidth: 1,
    borderColor: colors.blueGrey[400],
    alignItems: 'stretch',
  },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 44 },
  check: { width: 20 },
  chosen: { fontSize: 20, lineHeight: 24 },
  buttons: { gap: 16 },
  tool: { width: 44, alignItems: 'center' },
  grows: { flex: 1 },
});
