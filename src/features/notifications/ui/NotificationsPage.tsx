import { StyleSheet, View } from 'react-native';
import { OmbrelAppBar } from 'ombrel_ui_components/src/bars/OmbrelAppBar';
import { DefaultSystemBarsStyle } from 'ombrel_ui_components/src/bars/SystemBarsStyle';
import { readingColumn } from 'ombrel_ui_components/src/layout/readingColumn';
import { OmbrelPagedListView } from 'ombrel_ui_components/src/lists/OmbrelPagedListView';
import { OmbrelRefreshable } from 'ombrel_ui_components/src/lists/OmbrelRefreshable';
import { RefreshButton } from 'ombrel_ui_components/src/lists/RefreshButton';
import { CenteredMessage } from 'ombrel_ui_components/src/notices/CenteredMessage';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import { useTabTapped } from '../../../core/navigation/useTabTapped';
import { usePresenter } from '../../../core/state/usePresenter';
import { useStrings } from '../../../localization/strings';
import { NotificationRow } from './NotificationRow';
import { NotificationsPresenter } from './NotificationsPresenter';

/** Both the "Inbox" tab and a page that opens from the user's own profile. */
export default function NotificationsPage() {
  const [{ notifications }, presenter] = usePresenter(NotificationsPresenter);
  const { notificationsTitle, nothingToShow } = useStrings();
  useTabTapped('notifications', presenter.reloadIfOutdated);
  return (
    <DefaultSystemBarsStyle>
      <View style={styles.page}>
        <OmbrelRefreshable onRefresh={presenter.reload} hasButtonInBar>
          <OmbrelAppBar titleText={notificationsTitle} actions={[<RefreshButton key="refresh" />]} />
          <View style={styles.list}>
            <OmbrelPagedListView
              list={notifications.list}
              keyOf={({ id }) => id}
              getItemType={({ type }) => type}
              onLoadMore={presenter.loadMore}
              contentContainerStyle={styles.rows}
              empty={<CenteredMessage text={nothingToShow} />}
              renderItem={(notification) => (
                <NotificationRow
                  notification={notification}
                  onOpen={presenter.open}
                  onFollow={presenter.follow}
                  onJoin={(circleId) => void presenter.join(circleId)}
                />
              )}
            />
          </View>
        </OmbrelRefreshable>
      </View>
    </DefaultSystemBarsStyle>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.grey[100] },
  list: { ...readingColumn, flex: 1 },
  // In addition to the 16 that the last row leaves free below its texts.
  rows: { paddingBottom: 12 },
});
