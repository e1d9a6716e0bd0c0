import { StyleSheet, View } from 'react-native';
import { OmbrelIconButton } from 'ombrel_ui_components/src/buttons/OmbrelIconButton';
import { OmbrelPagedListView } from 'ombrel_ui_components/src/lists/OmbrelPagedListView';
import { OmbrelText } from 'ombrel_ui_components/src/text/OmbrelText';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import { listOf } from '../../../../core/paging';
import { useStrings } from '../../../../localization/strings';
import type { Chat, ChatMember } from '../../domain/chat';
import { ChatUserRow } from '../people/ChatUserRow';

interface Props {
  chat: Chat;
  onLoad: () => Promise<unknown>;
  onOpen: (member: ChatMember) => void;
  onRemove: (member: ChatMember) => void;
}

/** Everybody in a group. Its director can remove the others. */
export function GroupMembersTab({ chat: { members, myRole }, onLoad, onOpen, onRemove }: Props) {
  const { adminRole, removeUserLabel } = useStrings();
  const canRemove = myRole === 'DIRECTOR';
  return (
    <View style={styles.list}>
      <OmbrelPagedListView
        // The signed-in user is always among them, so nobody means that they aren't known yet.
        list={listOf(members, members.length === 0)}
        keyOf={({ userId }) => userId}
        onLoadMore={onLoad}
        renderItem={(member) => (
          <ChatUserRow user={member.user} onTap={() => onOpen(member)}>
            {member.role === 'DIRECTOR' ? (
              <OmbrelText variant="regular14" color={colors.blue[600]}>
                {adminRole}
              </OmbrelText>
            ) : (
              canRemove && (
                <OmbrelIconButton
                  label={removeUserLabel(member.user.username)}
                  style="minimal"
                  asset="assets/images/close_square.webp"
                  iconSize={20}
                  iconColor={colors.red[500]}
                  onTap={() => onRemove(member)}
                />
              )
            )}
          </ChatUserRow>
        )}
      />
    </View>
  );
}

const styles = StyleSheet.create({ list: { flex: 1 } });
