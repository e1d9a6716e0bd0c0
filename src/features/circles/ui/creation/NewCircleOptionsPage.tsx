import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { OmbrelAppBar } from 'ombrel_ui_components/src/bars/OmbrelAppBar';
import { BottomSaveButton } from 'ombrel_ui_components/src/buttons/BottomActionButton';
import { FormFields } from 'ombrel_ui_components/src/layout/FormFields';
import { readingColumn } from 'ombrel_ui_components/src/layout/readingColumn';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import { usePresenter } from '../../../../core/state/usePresenter';
import { successOrNull } from '../../../../core/result';
import { useStrings } from '../../../../localization/strings';
import type { PostType } from '../../../posts/domain/post';
import type { Circle } from '../../domain/circle';
import type { CircleChanges } from '../../domain/circleChanges';
import { getDefaultCircleConfigOptions } from '../../domain/newCircleChoices';
import { CircleOptionRows } from '../settings/CircleOptionRows';
import { LoadedChoices } from '../../../../core/state/LoadedChoices';
import { NewCircleOptionsPresenter } from './NewCircleOptionsPresenter';

interface Props {
  changes: CircleChanges;
  postKind?: PostType;
}

/** The second step of creating a circle: its options, such as comments. */
export default function NewCircleOptionsPage({ changes: initialChanges, postKind }: Props) {
  const [{ changes, isSaving }, presenter] = usePresenter(
    NewCircleOptionsPresenter,
    initialChanges,
    postKind,
  );
  const [defaultOptions, setDefaultOptions] = useState<Circle['options'] | null>(null);
  const load = async () => {
    const result = await getDefaultCircleConfigOptions();
    setDefaultOptions(successOrNull(result));
    return result;
  };
  return (
    <View style={styles.page}>
      <OmbrelAppBar titleText={useStrings().circleConfig} />
      <ScrollView contentContainerStyle={styles.options}>
        <LoadedChoices load={load}>
          {(options) => (
            <FormFields isSaving={isSaving}>
              <CircleOptionRows
                options={options}
                changedOptions={changes.options}
                onChange={presenter.change}
              />
            </FormFields>
          )}
        </LoadedChoices>
      </ScrollView>
      <View style={styles.column}>
        {/* The circle can't be created before the user has seen its options. */}
        {defaultOptions && (
          <BottomSaveButton isLoading={isSaving} onTap={() => void presenter.create(defaultOptions)} />
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.grey[100] },
  options: { ...readingColumn, flexGrow: 1 },
  column: readingColumn,
});
