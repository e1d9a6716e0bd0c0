import { StyleSheet, View } from 'react-native';
import { OmbrelAppBar } from 'ombrel_ui_components/src/bars/OmbrelAppBar';
import { BottomActionButton } from 'ombrel_ui_components/src/buttons/BottomActionButton';
import { OmbrelTextField } from 'ombrel_ui_components/src/inputs/OmbrelTextField';
import { AboveKeyboard } from 'ombrel_ui_components/src/layout/AboveKeyboard';
import { FormFields } from 'ombrel_ui_components/src/layout/FormFields';
import { FormScrollView } from 'ombrel_ui_components/src/layout/FormScrollView';
import { readingColumn } from 'ombrel_ui_components/src/layout/readingColumn';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import { useClosePage } from '../../../../core/navigation/navigation';
import type { Id } from '../../../../core/paging';
import { usePresenter } from '../../../../core/state/usePresenter';
import { useStrings } from '../../../../localization/strings';
import { newSlice } from '../../domain/sliceChanges';
import { useSlice } from '../../domain/SliceStore';
import { SliceTitle } from '../SliceTitle';
import { SliceEditorPresenter } from './SliceEditorPresenter';
import { SliceOption } from './SliceOption';
import { SlicePicture } from './SlicePicture';

export default function SliceEditorPage(target: { circleId: Id; sliceId?: Id }) {
  const [{ changes, isSaving }, presenter] = usePresenter(SliceEditorPresenter, target, useClosePage());
  const texts = useStrings();
  const slice = useSlice(target.sliceId ?? '');
  const { name, description, isPrivate, isDiscoverable } = { ...(slice ?? newSlice), ...changes };
  const maySave = name.trim() !== '' && description.trim() !== '';
  return (
    <AboveKeyboard style={styles.page}>
      <OmbrelAppBar
        titleView={
          <SliceTitle title={slice ? texts.editSlice : texts.createNewSlice} circleId={target.circleId} />
        }
      />
      <FormScrollView>
        <FormFields isSaving={isSaving} style={styles.form}>
          <SlicePicture uri={changes.picture?.uri ?? slice?.image ?? ''} onChange={presenter.pickPicture} />
          <View style={styles.texts}>
            <OmbrelTextField
              hint={texts.sliceNameQuestion}
              value={name}
              fillColor={colors.blueGrey[200]}
              onChanged={(text) => presenter.change({ name: text })}
            />
            <OmbrelTextField
              hint={texts.sliceAboutQuestion}
              value={description}
              fillColor={colors.blueGrey[200]}
              minLines={3}
              maxLines={6}
              onChanged={(text) => presenter.change({ description: text })}
            />
          </View>
          <SliceOption
            title={texts.slicePrivateOption}
            text={texts.privateSliceDescription}
            isOn={isPrivate}
            onChange={(isOn) => presenter.change({ isPrivate: isOn })}
          />
          <SliceOption
            title={texts.sliceDiscoverableOption}
            text={texts.discoverableSliceDescription}
            isOn={isDiscoverable}
            onChange={(isOn) => presenter.change({ isDiscoverable: isOn })}
          />
        </FormFields>
      </FormScrollView>
      <View style={styles.footer}>
        <BottomActionButton
          title={slice ? texts.saveChanges : texts.createNewSlice}
          isLoading={isSaving}
          onTap={maySave ? () => void presenter.save() : undefined}
        />
      </View>
    </AboveKeyboard>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.grey[100] },
  form: { ...readingColumn, padding: 16, gap: 24 },
  texts: { gap: 12 },
  footer: readingColumn,
});
