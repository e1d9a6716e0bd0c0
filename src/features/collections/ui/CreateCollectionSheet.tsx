import { StyleSheet, View } from 'react-native';
import { OmbrelBusyButton } from 'ombrel_ui_components/src/buttons/OmbrelBusyButton';
import { OmbrelTextButton } from 'ombrel_ui_components/src/buttons/OmbrelTextButton';
import { OmbrelTextField } from 'ombrel_ui_components/src/inputs/OmbrelTextField';
import { SheetText } from 'ombrel_ui_components/src/sheets/SheetText';
import { usePresenter } from '../../../core/state/usePresenter';
import { useStrings } from '../../../localization/strings';
import type { Collection } from '../domain/collection';
import { CreateCollectionPresenter } from './CreateCollectionPresenter';

export function CreateCollectionSheet({ onClose }: { onClose: (collection?: Collection) => void }) {
  const [{ changes, isSaving }, presenter] = usePresenter(CreateCollectionPresenter, onClose);
  const texts = useStrings();
  return (
    <View style={styles.sheet}>
      <SheetText title={texts.createNewCollection} />
      <OmbrelTextField
        hint={texts.collectionName}
        value={changes.title ?? ''}
        onChanged={presenter.changeTitle}
        readOnly={isSaving}
        autoFocus
      />
      <View>
        <OmbrelBusyButton title={texts.createAction} onTap={presenter.create} />
        <OmbrelTextButton title={texts.cancel} onTap={presenter.cancel} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({ sheet: { padding: 20, paddingBottom: 8, gap: 20 } });
