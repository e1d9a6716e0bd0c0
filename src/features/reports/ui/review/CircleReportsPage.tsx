import { StyleSheet, View } from 'react-native';
import { OmbrelImageAsset } from 'ombrel_ui_components/src/assets/OmbrelImageAsset';
import { OmbrelImageOrEmojiAvatar } from 'ombrel_ui_components/src/avatars/OmbrelImageOrEmojiAvatar';
import { OmbrelAppBar } from 'ombrel_ui_components/src/bars/OmbrelAppBar';
import { OmbrelButton } from 'ombrel_ui_components/src/buttons/OmbrelButton';
import { OmbrelSearchField } from 'ombrel_ui_components/src/inputs/OmbrelSearchField';
import { readingColumn } from 'ombrel_ui_components/src/layout/readingColumn';
import { OmbrelPagedListView } from 'ombrel_ui_components/src/lists/OmbrelPagedListView';
import { CenteredMessage } from 'ombrel_ui_components/src/notices/CenteredMessage';
import { circleAvatarProps } from 'ombrel_ui_components/src/posts/postShapes';
import { OmbrelText } from 'ombrel_ui_components/src/text/OmbrelText';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import { useFeature } from '../../../../core/feature_flags/useFeature';
import { showNotImplemented } from '../../../../core/overlays/showNotImplemented';
import type { Id } from '../../../../core/paging';
import { usePresenter } from '../../../../core/state/usePresenter';
import { useStrings } from '../../../../localization/strings';
import { useCircle } from '../../../circles/domain/CircleStore';
import { CircleReportRow } from './CircleReportRow';
import { CircleReportsPresenter } from './CircleReportsPresenter';
import { reportFilterLabel } from './reportFilterLabel';

/** The reports of a circle's members, for its moderators. */
export default function CircleReportsPage({ circleId }: { circleId: Id }) {
  const [{ filter, reports, openingId }, presenter] = usePresenter(CircleReportsPresenter, circleId);
  const circle = useCircle(circleId);
  const texts = useStrings();
  const canFilter = useFeature('filterReportsEnabled');
  const canSearch = useFeature('searchReportsEnabled');
  // A row re-renders only if its item changes, so `isOpening` is part of it.
  const items = reports.list.items.map((report) => ({ report, isOpening: report.id === openingId }));
  return (
    <View style={styles.page}>
      <OmbrelAppBar
        titleView={
          <View style={styles.title}>
            {circle && <OmbrelImageOrEmojiAvatar {...circleAvatarProps(circle)} size={32} emojiSize={16} />}
            <OmbrelText variant="medium18" role="heading" numberOfLines={1}>
              {texts.reports}
            </OmbrelText>
          </View>
        }
      />
      <View style={styles.filters}>
        {canFilter && (
          <OmbrelButton
            title={reportFilterLabel(filter, texts)}
            style="outlined"
            contentColor={colors.blueGrey[800]}
            borderColor={colors.blueGrey[400]}
            padding={padding}
            trailing={
              <OmbrelImageAsset name="assets/images/arrow_down.webp" width={12} style={styles.arrow} />
            }
            onTap={() => void presenter.chooseFilter()}
          />
        )}
        {canSearch && (
          <OmbrelSearchField hint={texts.search} value="" onChanged={() => void showNotImplemented()} />
        )}
      </View>
      <View style={styles.list}>
        <OmbrelPagedListView
          list={{ ...reports.list, items }}
          keyOf={({ report }) => report.id}
          onLoadMore={presenter.loadMore}
          separator={<View style={styles.separator} />}
          empty={<CenteredMessage text={texts.nothingToShow} />}
          renderItem={({ report, isOpening }) => (
            <CircleReportRow
              report={report}
              isOpening={isOpening}
              onTap={() => void presenter.open(report)}
            />
          )}
        />
      </View>
    </View>
  );
}

const padding = { left: 16, top: 10, right: 16, bottom: 10 };

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.grey[100] },
  title: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  filters: { ...readingColumn, gap: 8, paddingHorizontal: 16, paddingBottom: 8 },
  arrow: { marginLeft: 8 },
  list: { ...readingColumn, flex: 1 },
  separator: { height: 1, marginHorizontal: 16, backgroundColor: colors.blueGrey[300] },
});
