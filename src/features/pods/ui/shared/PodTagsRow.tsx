import { StyleSheet, View } from 'react-native';
import { OmbrelTag } from 'ombrel_ui_components/src/signs/OmbrelTag';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import type { PodTag } from '../../domain/pod';

/** The tags of a pod. With `isOneLine`, those that don't fit on the first line are hidden. */
export const PodTagsRow = ({ tags, isOneLine }: { tags: readonly PodTag[]; isOneLine?: boolean }) => (
  <View style={[styles.row, isOneLine && styles.line]}>
    {tags.map(({ id, name }) => (
      <OmbrelTag
        key={id}
        text={name}
        backgroundColor={colors.blueGrey[300]}
        textStyle={styles.text}
        style={styles.tag}
      />
    ))}
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: 8, minHeight: 22 },
  line: { height: 22, overflow: 'hidden' },
  tag: { height: 22, paddingVertical: 0 },
  text: { fontSize: 14, lineHeight: 17, fontWeight: '400', color: colors.blueGrey[800] },
});
