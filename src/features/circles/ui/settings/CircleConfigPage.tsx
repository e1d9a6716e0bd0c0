import { ScrollView, StyleSheet, View } from 'react-native';
import { OmbrelAppBar } from 'ombrel_ui_components/src/bars/OmbrelAppBar';
import { BottomSaveButton } from 'ombrel_ui_components/src/buttons/BottomActionButton';
import { FormFields } from 'ombrel_ui_components/src/layout/FormFields';
import { readingColumn } from 'ombrel_ui_components/src/layout/readingColumn';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import { showRestriction } from '../../../../core/overlays/showRestriction';
import type { Id } from '../../../../core/paging';
import { useStrings } from '../../../../localization/strings';
import { maySwitchOption } from '../../domain/circleRights';
import { useCircleEditor } from '../editing/useCircleEditor';
import { CircleOptionRows } from './CircleOptionRows';

/** Switches a circle's options, such as comments, on and off. */
export default function CircleConfigPage({ circleId }: { circleId: Id }) {
  const { circle, changes, isSaving, presenter } = useCircleEditor('options', circleId);
  const texts = useStrings();
  return (
    <View style={styles.page}>
      <OmbrelAppBar titleText={texts.circleConfig} />
      <ScrollView contentContainerStyle={styles.column}>
        <FormFields isSaving={isSaving}>
          <CircleOptionRows
            options={circle?.options ?? []}
            changedOptions={changes.options}
            onChange={presenter.change}
            maySwitch={({ name }) => maySwitchOption(circle, name)}
            onRestricted={() =>
              showRestriction({
                title: texts.configChangeRestrictedTitle,
                message: texts.configChangeRestrictedMessage,
              })
            }
          />
        </FormFields>
      </ScrollView>
      <View style={styles.column}>
        <BottomSaveButton isLoading={isSaving} onTap={() => void presenter.save()} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.grey[100] },
  column: readingColumn,
});
