import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { OmbrelTextButton } from 'ombrel_ui_components/src/buttons/OmbrelTextButton';
import { OmbrelBusySwitch } from 'ombrel_ui_components/src/inputs/OmbrelBusySwitch';
import { ScrolledPage } from 'ombrel_ui_components/src/layout/ScrolledPage';
import { OmbrelListTile } from 'ombrel_ui_components/src/rows/OmbrelListTile';
import { OmbrelLoader } from 'ombrel_ui_components/src/signs/OmbrelLoader';
import { useClosePage } from '../../../../core/navigation/navigation';
import { usePresenter } from '../../../../core/state/usePresenter';
import { useStrings } from '../../../../localization/strings';
import { DestructiveButton } from '../DestructiveButton';
import { PrivacySettingsPresenter } from './PrivacySettingsPresenter';

export default function PrivacySettingsPage() {
  const [viewModel, presenter] = usePresenter(PrivacySettingsPresenter, useClosePage());
  const { isLoading, onlyFromFollowed, hasContactsAccess } = viewModel;
  const texts = useStrings();
  return (
    <ScrolledPage title={texts.privacySettingsTitle} bottomSpace={84} style={styles.content}>
      <Row
        title={texts.onlyDmsFromFollowed}
        isOn={onlyFromFollowed}
        onChanged={presenter.changeOnlyFromFollowed}
        placeholder={
          isLoading ? (
            <OmbrelLoader size={24} />
          ) : (
            <OmbrelTextButton title={texts.tryAgain} onTap={() => void presenter.load()} />
          )
        }
      />
      <Row
        title={texts.allowContactsAccess}
        isOn={hasContactsAccess}
        onChanged={presenter.changeContactsAccess}
        placeholder={<OmbrelLoader size={24} />}
      />
      <View style={styles.end}>
        <DestructiveButton title={texts.deleteAccountButton} onTap={() => void presenter.deleteAccount()} />
      </View>
    </ScrolledPage>
  );
}

interface RowProps {
  title: string;
  isOn: boolean | undefined;
  onChanged: (isOn: boolean) => Promise<unknown>;
  /** Shown instead of the switch until its value is known. */
  placeholder: ReactNode;
}

const Row = ({ title, isOn, onChanged, placeholder }: RowProps) => (
  <OmbrelListTile
    title={title}
    titleMaxLines={3}
    height={64}
    trailing={
      isOn === undefined ? placeholder : <OmbrelBusySwitch label={title} value={isOn} onChanged={onChanged} />
    }
  />
);

const styles = StyleSheet.create({
  content: { padding: 8 },
  end: { marginTop: 32 },
});
