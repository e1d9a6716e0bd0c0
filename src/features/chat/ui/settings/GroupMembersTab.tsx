import { StyleSheet, View } from 'react-native';
import { OmbrelIconButton } from 'ombrel_ui_components/src/buttons/OmbrelIconButton';
import { OmbrelPagedListView } from 'ombrel_ui_components/src/lists/OmbrelPagedListView';
import { OmbrelText } from 'ombrel_ui_components/src/text/OmbrelText';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import type { PaginatedList } from '../../../../core/paging';
import { useStrings } from '../../../../localization/strings';
import type { ChatMember } from '../../domain/chat';
import { ChatUserRow } from '../people/ChatUserRow';

interface Props {
  members: PaginatedList<ChatMember>;
  canRemove: boolean;
  onLoad: () => Promise<unknown>;
  onOpen: (member: ChatMember) => void;
  onRemove: (member: ChatMember) => void;
}

/** The members of a group. Its director can remove the others. */
export function GroupMembersTab({ members, canRemove, onLoad, onOpen, onRemove }: Props) {
  const { adminRole, removeUserLabel } = useStrings();
  // `canRemove` is part of the item, because rows re-render only when their item changes.
  const items = members.items.map((member) => ({ member, canRemove }));
  return (
    <View style={styles.list}>
      <OmbrelPagedListView
        list={{ ...members, items }}
        keyOf={({ member }) => member.userId}
        onLoadMore={onLoad}
        renderItem={({ member, canRemove }) => (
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
