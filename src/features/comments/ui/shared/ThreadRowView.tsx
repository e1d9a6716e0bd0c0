import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import type { ImageName } from 'ombrel_ui_components/src/assets/images';
import { OmbrelImageAsset } from 'ombrel_ui_components/src/assets/OmbrelImageAsset';
import { OmbrelIconButton } from 'ombrel_ui_components/src/buttons/OmbrelIconButton';
import { OmbrelPressable } from 'ombrel_ui_components/src/buttons/OmbrelPressable';
import { ReplyCurveConnector } from 'ombrel_ui_components/src/comments/threadLines';
import { OmbrelLoader } from 'ombrel_ui_components/src/signs/OmbrelLoader';
import { OmbrelText } from 'ombrel_ui_components/src/text/OmbrelText';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import type { Id } from '../../../../core/paging';
import { useStrings } from '../../../../localization/strings';
import type { ThreadRow } from '../../domain/threadRows';
import { useComment } from '../../domain/useComment';
import { avatarSize, CommentView } from './CommentView';
import { CommentVotes } from './CommentVotes';
import type { ThreadPresenter } from './ThreadPresenter';

interface Props {
  row: ThreadRow;
  presenter: ThreadPresenter;
  /** Who wrote the post. */
  creatorId: Id;
  /** The colour behind a row that stands out. */
  highlight?: string;
}

/** One row of a thread: the lines that lead to it and on, and the comment or what stands for hidden replies. */
export const ThreadRowView = memo(function ThreadRowView({ row, highlight, ...rest }: Props) {
  const { level, lines, hidden } = row;
  return (
    <View
      role={hidden ? undefined : 'article'}
      style={[styles.row, { paddingLeft: edge + level * indent, backgroundColor: highlight }]}
    >
      {lines.map((line) => (
        <View key={line} style={[styles.line, line === level && styles.ownLine, { left: lineAt(line) }]} />
      ))}
      {level > 0 && (
        <View style={[styles.curve, { left: lineAt(level - 1) }]}>
          <ReplyCurveConnector color={lineColor} />
        </View>
      )}
      {hidden ? <HiddenReplies row={row} {...rest} /> : <ShownComment row={row} {...rest} />}
    </View>
  );
});

function ShownComment({
  row: { commentId, isPinned, hasReplies },
  presenter,
  creatorId,
}: Omit<Props, 'highlight'>) {
  const comment = useComment(commentId);
  const texts = useStrings();
  if (!comment) return null;
  return (
    <OmbrelPressable
      role="none"
      onTap={() => presenter.tap(comment)}
      onDoubleTap={() => presenter.doubleTap(comment)}
      onLongPress={() => presenter.showOptions(comment)}
      pressedStyle={null}
    >
      <CommentView
        comment={comment}
        isCreator={comment.author.id === creatorId}
        isPinned={isPinned}
        options={
          <OmbrelIconButton
            label={texts.moreOptionsLabel}
            style="minimal"
            asset="assets/images/options.webp"
            iconColor={colors.blueGrey[600]}
            iconSize={20}
            onTap={() => presenter.showOptions(comment)}
          />
        }
      >
        <View style={styles.actions}>
          <CommentVotes
            reactions={comment.reactions}
            onLike={() => presenter.like(comment)}
            onDislike={() => presenter.dislike(comment)}
          />
          <Action
            icon="assets/images/send_outlined.webp"
            label={texts.share}
            onTap={() => presenter.share(comment)}
          />
          <Action
            icon="assets/images/comment_reply.webp"
            label={texts.reply}
            onTap={() => presenter.reply(comment)}
          />
        </View>
      </CommentView>
      {hasReplies && (
        <View style={styles.fold}>
          <OmbrelPressable
            label={texts.hideRepliesLabel}
            onTap={() => presenter.toggleReplies(comment)}
            reach={14}
            style={styles.sign}
          >
            <OmbrelImageAsset name="assets/images/comment_replies_minus.webp" width={16} />
          </OmbrelPressable>
        </View>
      )}
    </OmbrelPressable>
  );
}

function Action({ icon, label, onTap }: { icon: ImageName; label: string; onTap: () => void }) {
  return (
    <OmbrelPressable onTap={onTap} reach={8} style={styles.action}>
      <OmbrelImageAsset name={icon} width={16} color={colors.blueGrey[600]} />
      <OmbrelText variant="regular12" color={colors.blueGrey[600]}>
        {label}
      </OmbrelText>
    </OmbrelPressable>
  );
}

function HiddenReplies({ row: { commentId, hidden }, presenter }: Omit<Props, 'highlight'>) {
  const { moreReplies } = useStrings();
  if (!hidden) return null;
  return (
    <OmbrelPressable
      busy={hidden.isLoading}
      onTap={() => presenter.showHidden(commentId)}
      reach={6}
      style={styles.hidden}
    >
      {hidden.isLoading ? (
        <OmbrelLoader size={16} color={colors.blueGrey[600]} />
      ) : (
        <OmbrelImageAsset name="assets/images/comment_replies_plus.webp" width={16} />
      )}
      <OmbrelText variant="medium14" color={colors.blueGrey[600]}>
        {moreReplies(hidden.count)}
      </OmbrelText>
    </OmbrelPressable>
  );
}

const edge = 16;
/** Five levels leave a phone enough room for the texts. */
const indent = 22;
const top = 12;
const lineColor = colors.grey[300];
const lineAt = (level: number) => edge + level * indent + avatarSize / 2;

const styles = StyleSheet.create({
  row: { paddingTop: top, paddingRight: edge },
  line: { position: 'absolute', top: 0, bottom: 0, width: 1, backgroundColor: lineColor },
  ownLine: { top: top + avatarSize },
  curve: { position: 'absolute', top: 0 },
  actions: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 16, minHeight: 26 },
  action: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  fold: { position: 'absolute', left: 0, bottom: 4, width: avatarSize, alignItems: 'center' },
  sign: { backgroundColor: colors.grey[100], borderRadius: 8 },
  hidden: { flexDirection: 'row', alignItems: 'center', gap: 6, minHeight: avatarSize },
});
