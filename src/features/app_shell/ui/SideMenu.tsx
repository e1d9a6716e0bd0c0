import { useEffect, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { OmbrelImageAsset } from 'ombrel_ui_components/src/assets/OmbrelImageAsset';
import { OmbrelPagedListView } from 'ombrel_ui_components/src/lists/OmbrelPagedListView';
import { PagedListEnd } from 'ombrel_ui_components/src/lists/PagedListEnd';
import { CenteredMessage } from 'ombrel_ui_components/src/notices/CenteredMessage';
import { OmbrelText } from 'ombrel_ui_components/src/text/OmbrelText';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import { usePresenter } from '../../../core/state/usePresenter';
import { useStrings } from '../../../localization/strings';
import { SideMenuCircle } from './SideMenuCircle';
import { SideMenuPresenter } from './SideMenuPresenter';
import { SideMenuProfile } from './SideMenuProfile';

/** The signed-in person and their circles. It is kept while it is closed, and read anew each time it opens. */
export function SideMenu({ isOpen }: { isOpen: boolean }) {
  const [{ recentCircles, myCircles, followers, following }, presenter] = usePresenter(SideMenuPresenter);
  const texts = useStrings();
  const { top, bottom } = useSafeAreaInsets();
  useEffect(() => {
    if (isOpen) void presenter.refresh();
  }, [isOpen, presenter]);

  const recent = recentCircles.list.items;
  return (
    <View style={[styles.menu, { paddingTop: top + 12 }]}>
      <SideMenuProfile followers={followers} following={following} />
      <View style={styles.divider} />
      <Heading>{texts.recentCircles}</Heading>
      <View style={styles.recent}>
        {recent.map((id) => (
          <SideMenuCircle key={id} id={id} />
        ))}
        {recent.length === 0 &&
          (recentCircles.status === 'loaded' ? (
            <OmbrelText variant="light14" color={colors.grey[600]} style={styles.nothing}>
              {texts.nothingToShow}
            </OmbrelText>
          ) : (
            <PagedListEnd
              hasMore
              isStuck={recentCircles.status === 'failed'}
              onRetry={() => void presenter.refresh()}
            />
          ))}
      </View>
      <Heading>{texts.myCirclesTitle}</Heading>
      <OmbrelPagedListView
        list={myCircles.list}
        keyOf={(id) => id}
        renderItem={(id) => <SideMenuCircle id={id} />}
        onLoadMore={presenter.loadMoreMyCircles}
        empty={<CenteredMessage text={texts.noCirclesFound} />}
        contentContainerStyle={{ paddingBottom: bottom + 16 }}
      />
    </View>
  );
}

function Heading({ children }: { children: ReactNode }) {
  return (
    <View style={styles.heading}>
      <OmbrelImageAsset name="assets/images/sidebar_circles_list.webp" width={24} />
      <OmbrelText variant="medium16" role="heading">
        {children}
      </OmbrelText>
    </View>
  );
}

const styles = StyleSheet.create({
  menu: { flex: 1, backgroundColor: colors.grey[100] },
  divider: { height: 1, marginTop: 16, backgroundColor: colors.grey[300] },
  heading: { flexDirection: 'row', alignItems: 'center', gap: 8, paddingHorizontal: 16, paddingVertical: 12 },
  recent: { height: 150 },
  nothing: { paddingHorizontal: 16 },
});
