import { useEffect, useRef, type ComponentRef } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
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
  const strip = useRef<ComponentRef<typeof ScrollView>>(null);
  const width = useRef({ view: 0, content: 0 });
  // In some languages the three don't fit, and a swipe turns to one that is out of sight.
  useEffect(() => {
    const hidden = Math.max(0, width.current.content - width.current.view);
    strip.current?.scrollTo({ x: (hidden * chatSections.indexOf(selected)) / (chatSections.length - 1) });
  }, [selected]);
  return (
    <ScrollView
      ref={strip}
      onLayout={({ nativeEvent }) => (width.current.view = nativeEvent.layout.width)}
      onContentSizeChange={(content) => (width.current.content = content)}
      horizontal
      role="tablist"
      showsHorizontalScrollIndicator={false}
      style={styles.strip}
      contentContainerStyle={styles.row}
    >
      {chatSections.map((section) => {
        const isSelected = section === selected;
        const { label, icon } = looks[section];
        const color = isSelected ? colors.blueGrey[800] : `${colors.blueGrey[500]}99`;
        return (
          <OmbrelPressable
            key={section}
            role="tab"
            selected={isSelected}
            onTap={() => onSelect(section)}
            style={styles.tab}
          >
            <OmbrelImageAsset name={icon} width={18} color={color} />
            <OmbrelText variant="medium16" color={color}>
              {texts[label]}
            </OmbrelText>
          </OmbrelPressable>
        );
      })}
    </ScrollView>
  );
}

type Look = { label: 'chatFeed' | 'myCircles' | 'dmsLabel'; icon: ImageName };

const looks: Record<ChatSection, Look> = {
  feed: { label: 'chatFeed', icon: 'assets/images/chat_feed.webp' },
  my_circles: { label: 'myCircles', icon: 'assets/images/users.webp' },
  dms: { label: 'dmsLabel', icon: 'assets/images/profile_filled.webp' },
};

const styles = StyleSheet.create({
  strip: { flexGrow: 0 },
  row: { flexGrow: 1, justifyContent: 'space-between', gap: 8, paddingHorizontal: 8 },
  tab: { flexDirection: 'row', alignItems: 'center', gap: 8, height: 52, paddingHorizontal: 12 },
});
