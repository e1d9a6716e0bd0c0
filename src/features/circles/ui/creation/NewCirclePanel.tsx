import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { ImageName } from 'ombrel_ui_components/src/assets/images';
import { BottomActionButton } from 'ombrel_ui_components/src/buttons/BottomActionButton';
import { readingColumn } from 'ombrel_ui_components/src/layout/readingColumn';
import { OmbrelInfoPanel } from 'ombrel_ui_components/src/notices/OmbrelInfoPanel';
import { colors } from 'ombrel_ui_components/src/theme/colors';

interface Props {
  image: ImageName;
  title: string;
  text: string;
  /** Shown below the text. */
  extraContent?: ReactNode;
  /** Shown in the panel above the button. */
  children: ReactNode;
  button: string;
  isLoading?: boolean;
  onTap: () => void;
}

/** The layout of the steps after a circle was created: an explanation, and a panel for the next step below. */
export function NewCirclePanel({
  image,
  title,
  text,
  extraContent,
  children,
  button,
  isLoading,
  onTap,
}: Props) {
  const { top } = useSafeAreaInsets();
  return (
    <View style={styles.page}>
      <ScrollView contentContainerStyle={[styles.content, { paddingTop: top + 24 }]}>
        <OmbrelInfoPanel image={image} title={title} description={text}>
          {extraContent}
        </OmbrelInfoPanel>
        <View style={styles.panel}>{children}</View>
      </ScrollView>
      <View style={styles.footer}>
        <BottomActionButton title={button} isLoading={isLoading} onTap={onTap} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.blue[200] },
  content: { ...readingColumn, flexGrow: 1, justifyContent: 'space-between', gap: 16 },
  panel: {
    padding: 24,
    gap: 16,
    borderTopLeftRadius: 24,
    borderTopRightRadius: 24,
    backgroundColor: colors.grey[100],
  },
  footer: { ...readingColumn, backgroundColor: colors.grey[100] },
});
