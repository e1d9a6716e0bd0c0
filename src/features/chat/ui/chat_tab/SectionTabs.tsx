import { StyleSheet, View } from 'react-native';
import type { ImageName } from 'ombrel_ui_components/src/assets/images';
import { OmbrelImageAsset } from 'ombrel_ui_components/src/assets/OmbrelImageAsset';
import { OmbrelPressable } from 'ombrel_ui_components/src/buttons/OmbrelPressable';
import { OmbrelText } from 'ombrel_ui_components/src/text/OmbrelText';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import { useStrings } from '../../../../localization/strings';
import { chatSections, type ChatSection } from './chatSections';

interface Props {
  selected: ChatSection;
  onSelect: (section: ChatSection) => void;
}

export function SectionTabs({ selected, onSelect }: Props) {
  const texts = useStrings();
  return (
    <View role="tablist" style={styles.row}>
      {chatSections.map((section) => {
        const isSelected = section === selected;
        const { label, icon } = tabContents[section];
        const color = isSelected ? colors.blueGrey[800] : colors.blueGrey[600];
        return (
          <OmbrelPressable
            key={section}
            role="tab"
            selected={isSelected}
            onTap={() => onSelect(section)}
            style={[styles.tab, texts[label].includes(' ') && styles.canShrink]}
          >
            <OmbrelImageAsset name={icon} width={18} color={color} />
            <OmbrelText variant="medium16" color={color} numberOfLines={2} style={styles.label}>
              {texts[label]}
            </OmbrelText>
          </OmbrelPressable>
        );
      })}
    </View>
  );
}

type TabContent = { label: 'chatFeed' | 'myCircles' | 'dmsLabel'; icon: ImageName };

const tabContents: Record<ChatSection, TabContent> = {
  feed: { label: 'chatFeed', icon: 'assets/images/chat_feed.webp' },
  my_circles: { label: 'myCircles', icon: 'assets/images/users.webp' },
  dms: { label: 'dmsLabel', icon: 'assets/images/profile_filled.webp' },
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'space-between', paddingHorizontal: 16 },
  tab: { flexDirection: 'row', alignItems: 'center', gap: 6, height: 52, paddingHorizontal: 4 },
  // In a narrow window, labels of several words shrink and wrap. A single word would be cut off.
  canShrink: { flexShrink: 1 },
  label: { flexShrink: 1 },
});
