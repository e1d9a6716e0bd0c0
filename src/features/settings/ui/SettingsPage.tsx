import { StyleSheet, View } from 'react-native';
import { ScrolledPage } from 'ombrel_ui_components/src/layout/ScrolledPage';
import { OmbrelSettingsRow } from 'ombrel_ui_components/src/rows/OmbrelSettingsRow';
import { useStrings } from '../../../localization/strings';
import { BuildInfoLine } from './BuildInfoLine';
import { confirmSignOut } from './confirmSignOut';
import { DestructiveButton } from './DestructiveButton';
import { settingsEntries } from './settingsEntries';

export default function SettingsPage() {
  const texts = useStrings();
  return (
    <ScrolledPage title={texts.settingsLabel} style={styles.content}>
      {settingsEntries(texts).map(({ emoji, title, open }) => (
        <OmbrelSettingsRow key={title} emoji={emoji} title={title} onTap={open} />
      ))}
      <View style={styles.end}>
        <DestructiveButton title={texts.signOut} onTap={() => void confirmSignOut()} />
        <BuildInfoLine />
      </View>
    </ScrolledPage>
  );
}

const styles = StyleSheet.create({
  content: { paddingTop: 4 },
  end: { gap: 32, marginTop: 48 },
});
