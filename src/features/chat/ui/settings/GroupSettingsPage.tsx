import { StyleSheet, View } from 'react-native';
import { OmbrelAppBar } from 'ombrel_ui_components/src/bars/OmbrelAppBar';
import { AboveKeyboard } from 'ombrel_ui_components/src/layout/AboveKeyboard';
import { readingColumn } from 'ombrel_ui_components/src/layout/readingColumn';
import { SwipedTabs } from 'ombrel_ui_components/src/layout/SwipedTabs';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import { useClosePage } from '../../../../core/navigation/navigation';
import type { Id } from '../../../../core/paging';
import { usePresenter } from '../../../../core/state/usePresenter';
import { useStrings } from '../../../../localization/strings';
import { useChat } from '../../domain/ChatStore';
import { GroupTitle } from '../GroupTitle';
import { GroupMembersTab } from './GroupMembersTab';
import { GroupSettingsActions } from './GroupSettingsActions';
import { GroupSettingsPresenter } from './GroupSettingsPresenter';
import { GroupSettingsTab } from './GroupSettingsTab';

export default function GroupSettingsPage({ chatId }: { chatId: Id }) {
  const [{ selectedTab, typedName, members }, presenter] = usePresenter(
    GroupSettingsPresenter,
    chatId,
    useClosePage<'groupAbandoned'>(),
  );
  const chat = useChat(chatId);
  const { settingsLabel, membersLower } = useStrings();
  if (!chat) return null;
  const pages = {
    settings: (
      <GroupSettingsTab
        name={typedName ?? chat.name}
        isMuted={chat.isMuted}
        onRename={presenter.rename}
        onMute={presenter.mute}
      />
    ),
    members: (
      <GroupMembersTab
        members={members.list}
        canRemove={chat.myRole === 'DIRECTOR'}
        onLoad={presenter.loadMembers}
        onOpen={presenter.openMember}
        onRemove={(member) => void presenter.remove(member)}
      />
    ),
  };
  return (
    <AboveKeyboard style={styles.page}>
      <View style={styles.column}>
        <OmbrelAppBar titleSpacing={8} titleView={<GroupTitle chat={chat} />} />
        <GroupSettingsActions
          onAddMembers={selectedTab === 'members' ? () => void presenter.addMembers() : undefined}
          onReport={() => void presenter.report()}
          onLeave={() => void presenter.leave()}
        />
        <SwipedTabs
          tabs={{ settings: settingsLabel, members: membersLower }}
          icons={{ settings: 'assets/images/setting.webp', members: 'assets/images/users.webp' }}
          selected={selectedTab}
          onSelect={presenter.openTab}
          pages={pages}
        />
      </View>
    </AboveKeyboard>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.grey[100] },
  column: { flex: 1, ...readingColumn },
});
