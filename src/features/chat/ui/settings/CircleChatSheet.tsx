import { StyleSheet, View } from 'react-native';
import { OmbrelImageOrEmojiAvatar } from 'ombrel_ui_components/src/avatars/OmbrelImageOrEmojiAvatar';
import { OmbrelButton } from 'ombrel_ui_components/src/buttons/OmbrelButton';
import { circleAvatarProps } from 'ombrel_ui_components/src/posts/postShapes';
import { OmbrelListTile } from 'ombrel_ui_components/src/rows/OmbrelListTile';
import { SheetActionBar } from 'ombrel_ui_components/src/sheets/SheetActionBar';
import { formatCompactCount } from 'ombrel_ui_components/src/text/formatCompactCount';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import type { Id } from '../../../../core/paging';
import { usePresenter } from '../../../../core/state/usePresenter';
import { useStrings } from '../../../../localization/strings';
import { useCircle } from '../../../circles/domain/CircleStore';
import { useChat } from '../../domain/ChatStore';
import { ChatSheetFrame } from './ChatSheetFrame';
import { CircleChatPresenter } from './CircleChatPresenter';
import { muteChoice } from './muteChoice';

interface Props {
  chatId: Id;
  circleId: Id;
  onClose: (result?: 'didLeftCircle') => void;
}

export function CircleChatSheet({ chatId, circleId, onClose }: Props) {
  const [, presenter] = usePresenter(CircleChatPresenter, chatId, circleId, onClose);
  const circle = useCircle(circleId);
  const isMuted = useChat(chatId)?.isMuted ?? false;
  const texts = useStrings();
  if (!circle) return null;
  return (
    <ChatSheetFrame onClose={presenter.closeSheet}>
      <OmbrelListTile
        title={circle.name}
        subtitle={texts.membersCount(formatCompactCount(circle.membersCount))}
        subtitleStyle={styles.count}
        leading={
          <OmbrelImageOrEmojiAvatar
            {...circleAvatarProps(circle)}
            size={48}
            backgroundColor={colors.grey[200]}
          />
        }
        onTap={presenter.openCircle}
      />
      <SheetActionBar
        actions={[
          { label: texts.share, icon: 'assets/images/share.webp', onTap: () => void presenter.share() },
          {
            label: texts.reportAction,
            icon: 'assets/images/report.webp',
            onTap: () => void presenter.report(),
          },
          muteChoice(isMuted, texts, presenter.toggleMute),
          circle.iJoined
            ? { label: texts.leave, icon: 'assets/images/logout.webp', onTap: () => void presenter.leave() }
            : { label: texts.join, icon: 'assets/images/login.webp', onTap: presenter.join },
        ]}
      />
      <View style={styles.button}>
        <OmbrelButton
          title={texts.circle}
          wide
          backgroundColor={colors.red[500]}
          onTap={presenter.openCircle}
        />
      </View>
    </ChatSheetFrame>
  );
}

const styles = StyleSheet.create({
  count: { fontSize: 14, lineHeight: 17, color: colors.grey[600] },
  button: { paddingHorizontal: 16 },
});
