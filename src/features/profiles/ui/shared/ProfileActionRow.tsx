import { StyleSheet, View } from 'react-native';
import { OmbrelBusyButton } from 'ombrel_ui_components/src/buttons/OmbrelBusyButton';
import { OmbrelButton } from 'ombrel_ui_components/src/buttons/OmbrelButton';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import type { Id } from '../../../../core/paging';
import { usePresenter } from '../../../../core/state/usePresenter';
import { useStrings } from '../../../../localization/strings';
import type { ChatOrigin } from '../../../chat/domain/trackChatEvents';
import { followStatusOf, type FollowStatus } from '../../domain/followableUser';
import { useFollowableUser } from '../../domain/PeopleStore';
import { PersonActionsPresenter } from './PersonActionsPresenter';

interface Props {
  userId: Id;
  /** Where a chat is opened from. */
  origin: ChatOrigin;
}

/** Follow, or what comes after it, and "Chat". Only for others: nobody follows or writes to themselves. */
export function ProfileActionRow({ userId, origin }: Props) {
  const [, presenter] = usePresenter(PersonActionsPresenter, userId, origin);
  const texts = useStrings();
  const person = useFollowableUser(userId);
  const status = person && followStatusOf(person);
  return (
    <View style={styles.row}>
      <View style={styles.half}>
        <OmbrelButton
          title={texts[labels[status ?? 'follow']]}
          minWidth={Infinity}
          padding={padding}
          onTap={status && presenter.act}
        />
      </View>
      <View style={styles.half}>
        <OmbrelBusyButton
          title={texts.chatLabel}
          style="outlined"
          minWidth={Infinity}
          contentColor={colors.blue[500]}
          borderColor={colors.blue[500]}
          borderWidth={1.5}
          padding={padding}
          onTap={status === 'blocked' ? undefined : presenter.openChat}
        />
      </View>
    </View>
  );
}

const labels = {
  follow: 'follow',
  glitterbomb: 'glitterbombAction',
  following: 'followingLabel',
  blocked: 'blocked',
} as const satisfies Record<FollowStatus, string>;

const padding = { left: 12, top: 13, right: 12, bottom: 13 };

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 8, paddingHorizontal: 24 },
  half: { flex: 1 },
});
