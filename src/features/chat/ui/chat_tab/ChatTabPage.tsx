import { startTransition, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { PageName } from 'ombrel_ui_components/src/bars/PageName';
import { DefaultSystemBarsStyle } from 'ombrel_ui_components/src/bars/SystemBarsStyle';
import { AboveKeyboard } from 'ombrel_ui_components/src/layout/AboveKeyboard';
import { readingColumn } from 'ombrel_ui_components/src/layout/readingColumn';
import { SwipedPages } from 'ombrel_ui_components/src/layout/SwipedPages';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import { useIsPageFocused } from 'ombrel_ui_components/src/visibility/useIsPageFocused';
import { preloadPages } from '../../../../core/navigation/pages';
import { usePresenter } from '../../../../core/state/usePresenter';
import { useStrings } from '../../../../localization/strings';
import { chatSections, nearestPageOf, sectionAt, type ChatSection } from './chatSections';
import { ChatTabPresenter } from './ChatTabPresenter';
import { CircleChatsSection } from './CircleChatsSection';
import { PersonalChatsSection } from './PersonalChatsSection';
import { FeedSection } from './FeedSection';
import { SectionTabs } from './SectionTabs';

const sections = { feed: FeedSection, my_circles: CircleChatsSection, dms: PersonalChatsSection };

/** The chat tab, with three sections: the feed, the chats of the user's circles, and direct chats. */
export default function ChatTabPage() {
  const [{ page }, presenter] = usePresenter(ChatTabPresenter);
  const { chatLabel } = useStrings();
  const selected = sectionAt(page);
  const [openedSections, setOpenedSections] = useState<readonly ChatSection[]>([selected]);
  const isInFront = useIsPageFocused();
  const { top } = useSafeAreaInsets();
  useEffect(() => preloadPages('Chat', 'NewMessage'), []);

  const goToPage = (newPage: number) => {
    const section = sectionAt(newPage);
    presenter.goToPage(newPage);
    startTransition(() =>
      setOpenedSections((opened) => (opened.includes(section) ? opened : [...opened, section])),
    );
  };
  return (
    <DefaultSystemBarsStyle>
      <AboveKeyboard style={[styles.page, { paddingTop: top }]}>
        <View style={styles.column}>
          <PageName>{chatLabel}</PageName>
          <SectionTabs selected={selected} onSelect={(section) => goToPage(nearestPageOf(section, page))} />
          <SwipedPages
            isEndless
            position={page}
            onPageChange={goToPage}
            pages={chatSections.map((section) => {
              const Section = sections[section];
              const content = openedSections.includes(section) && (
                <Section isShown={isInFront && section === selected} />
              );
              return { key: section, position: nearestPageOf(section, page), content };
            })}
          />
        </View>
      </AboveKeyboard>
    </DefaultSystemBarsStyle>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.grey[100] },
  column: { flex: 1, ...readingColumn },
});
