import { ScrollView, StyleSheet, View } from 'react-native';
import { OmbrelPressable } from '../buttons/OmbrelPressable';
import { useUiTexts } from '../OmbrelUiProvider';
import type { PostContent } from '../posts/postShapes';
import { OmbrelText } from '../text/OmbrelText';
import { colors } from '../theme/colors';
import { strongTextShadow } from '../theme/textShadows';
import { postKindTextKeys } from './postKindTextKeys';

type PostKind = PostContent['type'];

type Props = {
  kinds: readonly PostKind[];
  selected: PostKind;
  onSelect: (kind: PostKind) => void;
  /** `light` on top of the camera's picture, `dark` on a page. */
  textColor: 'light' | 'dark';
};

/** Tabs to select the type of a new post. */
export function ComposerKindTabs({ kinds, selected, onSelect, textColor }: Props) {
  const texts = useUiTexts();
  const color = textColor === 'light' ? colors.grey[100] : colors.grey[900];
  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      keyboardShouldPersistTaps="always"
      style={styles.bar}
      contentContainerStyle={styles.middle}
    >
      <View role="tablist" style={styles.row}>
        {kinds.map((kind) => (
          <OmbrelPressable
            key={kind}
            role="tab"
            selected={kind === selected}
            onTap={() => onSelect(kind)}
            style={[styles.tab, kind !== selected && styles.unselectedTab]}
          >
            <OmbrelText
              variant={kind === selected ? 'medium16' : 'regular16'}
              color={color}
              numberOfLines={1}
              style={textColor === 'light' && strongTextShadow}
            >
              {texts[postKindTextKeys[kind]]}
            </OmbrelText>
          </OmbrelPressable>
        ))}
      </View>
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  bar: { flexGrow: 0 },
  middle: { flexGrow: 1, justifyContent: 'center' },
  row: {
    flexGrow: 1,
    maxWidth: 480,
    flexDirection: 'row',
    justifyContent: 'space-between',
    paddingHorizontal: 8,
  },
  tab: { paddingHorizontal: 12, paddingVertical: 14 },
  unselectedTab: { opacity: 0.6 },
});
