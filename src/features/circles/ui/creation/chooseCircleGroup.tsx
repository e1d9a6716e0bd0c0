import { StyleSheet, View } from 'react-native';
import { OmbrelTag } from 'ombrel_ui_components/src/signs/OmbrelTag';
import { SheetBody } from 'ombrel_ui_components/src/sheets/SheetBody';
import { SheetText } from 'ombrel_ui_components/src/sheets/SheetText';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import { openSheet } from '../../../../core/overlays/overlays';
import { useStrings } from '../../../../localization/strings';
import type { CircleGroup } from '../../domain/circleChanges';
import { listCircleGroups } from '../../domain/newCircleChoices';
import { LoadedChoices } from '../../../../core/state/LoadedChoices';

/** Lets the user choose the topic of a new circle. */
export const chooseCircleGroup = () =>
  openSheet<CircleGroup>((close) => <CircleGroupsSheet onChoose={close} />);

/** The colors of the tags, used in turn. */
const tagColors = [colors.teal[700], colors.blue[600], colors.yellow[700], colors.pink[600]];

function CircleGroupsSheet({ onChoose }: { onChoose: (group: CircleGroup) => void }) {
  const { pickAGroup } = useStrings();
  return (
    <View style={styles.sheet}>
      <SheetText title={pickAGroup} />
      <SheetBody>
        <LoadedChoices load={listCircleGroups}>
          {(groups) => (
            <View style={styles.groups}>
              {groups.map((group, index) => (
                <OmbrelTag
                  key={group.id}
                  text={group.name}
                  backgroundColor={tagColors[index % tagColors.length]}
                  style={styles.group}
                  textStyle={styles.name}
                  onTap={() => onChoose(group)}
                />
              ))}
            </View>
          )}
        </LoadedChoices>
      </SheetBody>
    </View>
  );
}

const styles = StyleSheet.create({
  sheet: { flexShrink: 1, padding: 20, paddingBottom: 28, gap: 16 },
  groups: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  group: { borderRadius: 100, minHeight: 44, paddingHorizontal: 16 },
  name: { fontWeight: '400' },
});
