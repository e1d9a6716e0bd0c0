import { useEffect, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { OmbrelImageAsset } from 'ombrel_ui_components/src/assets/OmbrelImageAsset';
import { OmbrelButton } from 'ombrel_ui_components/src/buttons/OmbrelButton';
import { OmbrelPressable } from 'ombrel_ui_components/src/buttons/OmbrelPressable';
import { OmbrelPagedListView } from 'ombrel_ui_components/src/lists/OmbrelPagedListView';
import { PagedListEnd } from 'ombrel_ui_components/src/lists/PagedListEnd';
import { OmbrelText } from 'ombrel_ui_components/src/text/OmbrelText';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import { useIsPageFocused } from 'ombrel_ui_components/src/visibility/useIsPageFocused';
import { usePresenter } from '../../../core/state/usePresenter';
import { useStrings } from '../../../localization/strings';
import { CircleTile } from '../../circles/ui/shared/CircleTile';
import { NoCirclesEmptyState } from '../../circles/ui/shared/NoCirclesEmptyState';
import { SideMenuPresenter } from './SideMenuPresenter';
import { SideMenuProfile } from './SideMenuProfile';

/** The signed-in user and their circles. Stays mounted while closed, and reloads each time it opens. */
export function SideMenu({ isOpen }: { isOpen: boolean }) {
  const [{ recentCircles, myCircles, followers, following }, presenter] = usePresenter(SideMenuPresenter);
  const texts = useStrings();
  const { top, bottom } = useSafeAreaInsets();
  // Reload when the user returns from a circle, which is now the most recent one. The menu stays open below its page.
  const isInFront = useIsPageFocused();
  useEffect(() => {
    if (isOpen && isInFront) void presenter.refresh();
  }, [isOpen, isInFront, presenter]);

  const recent = recentCircles.list.items;
  return (
    <View style={[styles.menu, { paddingTop: top + 12 }]}>
      <SideMenuProfile followers={followers} following={following} />
      <View style={styles.divider} />
      <Heading
        end={
          <OmbrelPressable onTap={() => void presenter.openRecentCircles()} hitSlop={12}>
            <OmbrelText variant="regular14" color={colors.blue[600]}>
              {texts.viewAll}
            </OmbrelText>
          </OmbrelPressable>
        }
      >
        {texts.recentCircles}
      </Heading>
      <View>
        {recent.map((id) => (
          <CircleTile key={id} circleId={id} onTap={() => void presenter.openCircle(id)} />
        ))}
        {recent.length === 0 &&
          (recentCircles.status === 'loaded' ? (
            <OmbrelText variant="light14" color={colors.grey[600]} style={styles.empty}>
              {texts.nothingToShow}
            </OmbrelText>
          ) : (
            <View style={recentCircles.status !== 'failed' && styles.loading}>
              <PagedListEnd
                hasMore
                needsRetry={recentCircles.status === 'failed'}
                onRetry={() => void presenter.reloadRecentCircles()}
              />
            </View>
          ))}
      </View>
      <Heading>{texts.myCirclesTitle}</Heading>
      <OmbrelPagedListView
        list={myCircles.list}
        keyOf={(id) => id}
        renderItem={(id) => <CircleTile circleId={id} onTap={() => void presenter.openCircle(id)} />}
        onLoadMore={presenter.loadMoreMyCircles}
        empty={<NoCirclesEmptyState />}
      />
      <View style={[styles.footer, { paddingBottom: bottom + 12 }]}>
        <OmbrelButton
          title={texts.newCircle}
          leadingIcon="assets/images/sidebar_new_circle.webp"
          style="outlined"
          contentColor={colors.grey[800]}
          borderColor={colors.grey[400]}
          onTap={() => void presenter.createCircle()}
        />
      </View>
    </View>
  );
}

function Heading({ children, end }: { children: ReactNode; end?: ReactNode }) {
  return (
    <View style={styles.heading}>
      <OmbrelImageAsset name="assets/images/sidebar_circles_list.webp" width={24} />
      <OmbrelText variant="medium16" role="heading" style={styles.title}>
        {children}
      </OmbrelText>
      {end}
    </View>
  );
}

const styles = StyleSheet.create({
  footer: { paddingTop: 12 },
  menu: { flex: 1, backgroundColor: colors.grey[100] },
  divider: { height: 1, marginTop: 16, backgroundColor: colors.grey[300] },
  heading: { flexDirection: 'row', alignItems: 'center', gap: 8, paddingHorizontal: 16, paddingVertical: 12 },
  title: { flex: 1 },
  // Reserves the height of three rows while loading: most users have three recent circles.
  loading: { height: 150 },
  empty: { paddingHorizontal: 16 },
});
