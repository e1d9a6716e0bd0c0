import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { InvertedSystemBarsStyle } from 'ombrel_ui_components/src/bars/SystemBarsStyle';
import { readingColumn } from 'ombrel_ui_components/src/layout/readingColumn';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import { useClosePage } from '../../../../core/navigation/navigation';
import { usePresenter } from '../../../../core/state/usePresenter';
import type { ChatMessage } from '../../../chat/domain/chatMessage';
import { FeedCard } from '../../../chat/ui/shared/FeedCard';
import { useCircle } from '../../../circles/domain/CircleStore';
import { openCircleDetails } from '../../../circles/domain/openCircleDetails';
import type { CircleReport } from '../../domain/circleReport';
import { ReportActionsSheet } from './ReportActionsSheet';
import { ReviewPresenter } from './ReviewPresenter';

interface Props {
  report: CircleReport;
  /** The reported message and those around it, newest first. */
  messages: readonly ChatMessage[];
}

/** Shows a reported message in its context, for a moderator to decide. */
export default function ReviewMessagePage({ report, messages }: Props) {
  const closePage = useClosePage<true>();
  const [{ isResolving }, presenter] = usePresenter(ReviewPresenter, report, closePage);
  const { top, bottom } = useSafeAreaInsets();
  const circle = useCircle(report.circleId);
  if (!circle) return null;
  const { name, id: circleId, membersCount: participantsCount } = circle;
  return (
    <InvertedSystemBarsStyle>
      <View style={[styles.page, { paddingTop: top + 16 }]}>
        <View style={styles.card}>
          <FeedCard
            chat={{ name, circleId, participantsCount }}
            messages={messages}
            onCircleTap={() => void openCircleDetails(circleId)}
            reportedMessageId={report.entityId}
          />
        </View>
        <ScrollView style={styles.panel} contentContainerStyle={{ paddingBottom: bottom }}>
          <ReportActionsSheet
            entityType="MESSAGE"
            isResolving={isResolving}
            onChoose={(action) => (action ? void presenter.runAction(action) : closePage())}
          />
        </ScrollView>
      </View>
    </InvertedSystemBarsStyle>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, justifyContent: 'space-between', gap: 16, backgroundColor: colors.blueGrey[800] },
  card: { ...readingColumn, flexShrink: 1 },
  panel: {
    ...readingColumn,
    flexGrow: 0,
    // Leaves room for the messages on a phone in landscape mode.
    flexShrink: 0,
    maxHeight: '60%',
    borderTopLeftRadius: 16,
    borderTopRightRadius: 16,
    backgroundColor: colors.grey[100],
  },
});
