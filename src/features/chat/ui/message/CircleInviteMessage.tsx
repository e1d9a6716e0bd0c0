import { StyleSheet, View } from 'react-native';
import { OmbrelImageOrEmojiAvatar } from 'ombrel_ui_components/src/avatars/OmbrelImageOrEmojiAvatar';
import { OmbrelButton } from 'ombrel_ui_components/src/buttons/OmbrelButton';
import { useBusy } from 'ombrel_ui_components/src/buttons/useBusy';
import { circleAvatarProps } from 'ombrel_ui_components/src/posts/postShapes';
import { OmbrelText } from 'ombrel_ui_components/src/text/OmbrelText';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import type { Id } from '../../../../core/paging';
import { usePresenter } from '../../../../core/state/usePresenter';
import { useStrings } from '../../../../localization/strings';
import { useCircle } from '../../../circles/domain/CircleStore';
import { openCircleDetails } from '../../../circles/domain/openCircleDetails';
import { JoinPresenter } from '../../../circles/ui/shared/JoinPresenter';
import { MessageBubble, type MessageProps } from './MessageBubble';
import { MessageText } from './MessageText';
import { PressableInMessage } from './MessageTouch';
import { MessageWithoutBubble } from './MessageWithoutBubble';

/** An invitation to a circle, with a button to join it. */
export function CircleInviteMessage({ circleId, ...props }: MessageProps & { circleId: Id }) {
  const { item } = props;
  return (
    <MessageWithoutBubble item={item}>
      <MessageBubble {...props} item={{ ...item, isFirst: false }} style={styles.text}>
        <MessageText item={item} />
      </MessageBubble>
      {/* On phones, the list reuses this view for other messages. Without the key, their button would be busy too. */}
      <InvitedCircle key={circleId} circleId={circleId} isMine={item.isMine} />
    </MessageWithoutBubble>
  );
}

function InvitedCircle({ circleId, isMine }: { circleId: Id; isMine: boolean }) {
  const circle = useCircle(circleId);
  const texts = useStrings();
  const [, presenter] = usePresenter(JoinPresenter);
  const { isBusy, run } = useBusy();
  if (!circle) return null;
  const open = () => void openCircleDetails(circleId);
  return (
    <PressableInMessage
      role="none"
      onTap={open}
      style={[styles.card, isMine ? styles.ownCard : styles.shadow]}
    >
      <OmbrelImageOrEmojiAvatar {...circleAvatarProps(circle)} size={64} backgroundColor={colors.blue[100]} />
      <View style={styles.about}>
        <PressableInMessage onTap={open}>
          <OmbrelText variant="medium16" numberOfLines={2}>
            {circle.name}
          </OmbrelText>
        </PressableInMessage>
        <OmbrelText variant="regular14" color={colors.grey[600]}>
          {texts.membersCount(circle.membersCount)}
        </OmbrelText>
        <View style={styles.button}>
          {circle.iJoined ? (
            <OmbrelButton
              title={texts.joinedLabel}
              style="outlined"
              contentColor={colors.blue[600]}
              borderWidth={2}
              opacity={1}
            />
          ) : (
            <OmbrelButton
              title={texts.join}
              busy={isBusy}
              onTap={() => void run(() => presenter.join(circleId))}
            />
          )}
        </View>
      </View>
    </PressableInMessage>
  );
}

const styles = StyleSheet.create({
  text: { padding: 10 },
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 16,
    maxWidth: '100%',
    paddingHorizontal: 24,
    paddingVertical: 16,
    borderRadius: 16,
    backgroundColor: colors.grey[100],
  },
  ownCard: { backgroundColor: colors.blue[200] },
  shadow: { boxShadow: '0px 10px 30px 0px #0000000D' },
  about: { flexShrink: 1, gap: 2 },
  button: { marginTop: 6, alignSelf: 'flex-start' },
});
