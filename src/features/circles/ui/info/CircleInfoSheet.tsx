import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { SwipedTabs } from 'ombrel_ui_components/src/layout/SwipedTabs';
import { SheetDragHandle } from 'ombrel_ui_components/src/sheets/SheetDragHandle';
import type { Id } from '../../../../core/paging';
import { usePresenter } from '../../../../core/state/usePresenter';
import { useStrings } from '../../../../localization/strings';
import { openCircleMember } from '../member/openCircleMember';
import { openMemberRoles } from '../roles/openMemberRoles';
import { CircleInfoPresenter, type CircleInfoTab } from './CircleInfoPresenter';
import { CircleMembersTab } from './CircleMembersTab';
import { CircleRulesTab } from './CircleRulesTab';

interface Props {
  circleId: Id;
  initialTab: CircleInfoTab;
  onEditRules: () => void;
  onInvite: () => void;
}

/** The rules and members of a circle. */
export function CircleInfoSheet({ circleId, initialTab, onEditRules, onInvite }: Props) {
  const [{ selectedTab, members }, presenter] = usePresenter(CircleInfoPresenter, circleId, initialTab);
  const { height } = useWindowDimensions();
  const { rulesTab, membersCapitalized } = useStrings();
  const editRoles = (userId: Id) => void openMemberRoles(circleId, userId, presenter.refreshMembers);
  const pages = {
    rules: <CircleRulesTab circleId={circleId} onEdit={onEditRules} />,
    // The members load only once their tab is opened.
    members: (selectedTab === 'members' || members.status !== 'notStarted') && (
      <CircleMembersTab
        circleId={circleId}
        members={members.list}
        onLoadMore={presenter.loadMoreMembers}
        onInvite={onInvite}
        onFollow={presenter.follow}
        onOpen={(userId) => void openCircleMember(circleId, userId, editRoles)}
        onEditRoles={editRoles}
      />
    ),
  };
  return (
    <View style={[styles.sheet, { height: height * 0.7 }]}>
      <SheetDragHandle />
      <SwipedTabs
        tabs={{ rules: rulesTab, members: membersCapitalized }}
        selected={selectedTab}
        onSelect={presenter.openTab}
        pages={pages}
      />
    </View>
  );
}

const styles = StyleSheet.create({ sheet: { flexShrink: 1, paddingTop: 12, gap: 8 } });
