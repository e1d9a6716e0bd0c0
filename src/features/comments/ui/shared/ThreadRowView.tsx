import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { PlainView } from 'ombrel_ui_components/src/layout/PlainView';
import { OmbrelImageAsset } from 'ombrel_ui_components/src/assets/OmbrelImageAsset';
import { OmbrelPressable } from 'ombrel_ui_components/src/buttons/OmbrelPressable';
import { ReplyCurveConnector } from 'ombrel_ui_components/src/comments/threadLines';
import { OmbrelLoader } from 'ombrel_ui_components/src/signs/OmbrelLoader';
import { OmbrelText } from 'ombrel_ui_components/src/text/OmbrelText';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import type { Id } from '../../../../core/paging';
import { useStrings } from '../../../../localization/strings';
import type { ThreadRow } from '../../domain/threadRows';
import { useComment } from '../../domain/CommentStore';
import { avatarSize } from './CommentView';
import { CommentWithActions } from '../comment/CommentWithActions';
import type { ThreadPresenter } from '../ThreadPresenter';

interface Props {
  row: ThreadRow;
  presenter: ThreadPresenter;
  /** The author of the post. */
  creatorId: Id;
  /** The background color, for a highlighted row. */
  highlight?: string;
}

export const ThreadRowView = memo(function ThreadRowView({ row, presenter, creatorId, highlight }: Props) {
  const { commentId, level, lines, hiddenReplies, isPinned, hasReplies } = row;
  // A button for hidden replies shouldn't re-render when the comment changes.
  const comment = useComment(hiddenReplies ? '' : commentId);
  return (
    <View
      role={hiddenReplies ? undefined : 'article'}
      style={[styles.row, { paddingLeft: sidePadding + level * indent, backgroundColor: highlight }]}
    >
      {lines.map((line) => (
        <PlainView
          key={line}
          style={[styles.line, line === level && styles.ownLine, { left: getLineLeft(line) }]}
        />
      ))}
      {level > 0 && (
        <PlainView style={[styles.curve, { left: getLineLeft(level - 1) }]}>
          <ReplyCurveConnector color={lineColor} />
        </PlainView>
      )}
      {hiddenReplies ? (
        <HiddenReplies {...hiddenReplies} onTap={() => presenter.showHiddenReplies(commentId)} />
      ) : (
        comment && <CommentWithActions {...{ comment, presenter, creatorId, isPinned, hasReplies }} />
      )}
    </View>
  );
});

function HiddenReplies({
  count,
  isLoading,
  onTap,
}: NonNullable<ThreadRow['hiddenReplies']> & { onTap: () => void }) {
  const { moreReplies } = useStrings();
  return (
    <OmbrelPressable busy={isLoading} onTap={onTap} hitSlop={6} style={styles.hidden}>
      {isLoading ? (
        <OmbrelLoader size={16} color={colors.blueGrey[600]} />
      ) : (
        <OmbrelImageAsset name="assets/images/comment_replies_plus.webp" width={16} />
      )}
      <OmbrelText variant="medium14" color={colors.blueGrey[600]}>
        {moreReplies(count)}
      </OmbrelText>
    </OmbrelPressable>
  );
}

const sidePadding = 16;
/** With five levels, a phone still has enough room for the text. */
const indent = 22;
const paddingTop = 12;
const lineColor = colors.grey[300];
const getLineLeft = (level: number) => sidePadding + level * indent + avatarSize / 2;

const styles = StyleSheet.create({
  row: { paddingTop, paddingRight: sidePadding },
  line: { position: 'absolute', top: 0, bottom: 0, width: 1, backgroundColor: lineColor },
  ownLine: { top: paddingTop + avatarSize },
  curve: { position: 'absolute', top: 0 },
  hidden: { flexDirection: 'row', alignItems: 'center', gap: 6, minHeight: avatarSize },
});
