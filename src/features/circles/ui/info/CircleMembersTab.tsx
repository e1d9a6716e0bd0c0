import { StyleSheet, View } from 'react-native';
import { OmbrelPressable } from 'ombrel_ui_components/src/buttons/OmbrelPressable';
import { OmbrelPagedListView } from 'ombrel_ui_components/src/lists/OmbrelPagedListView';
import { OmbrelText } from 'ombrel_ui_components/src/text/OmbrelText';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import type { Id, PaginatedList } from '../../../../core/paging';
import { useStrings } from '../../../../localization/strings';
import { mayManageMembers, maySeePosts } from '../../domain/circleRights';
import { useCircle } from '../../domain/CircleStore';
import type { CircleMember } from '../../domain/loadMembers';
import { PrivateCircleNotice } from '../shared/PrivateCircleNotice';
import { CircleMemberRow } from './CircleMemberRow';

interface Props {
  circleId: Id;
  members: PaginatedList<CircleMember>;
  onLoadMore: () => Promise<unknown>;
  onInvite: () => void;
  onFollow: (userId: Id, shouldFollow: boolean) => void;
  onOpen: (userId: Id) => void;
  onEditRoles: (userId: Id) => void;
}

export function CircleMembersTab({
  circleId,
  members,
  onLoadMore,
  onInvite,
  onFollow,
  onOpen,
  onEditRoles,
}: Props) {
  const circle = useCircle(circleId);
  const { usersCapitalized, invite } = useStrings();
  const canManage = mayManageMembers(circle);
  // The members are visible to the same users as the posts.
  if (!maySeePosts(circle)) return <PrivateCircleNotice />;
  return (
    <View style={styles.list}>
      <OmbrelPagedListView
        list={members}
        keyOf={({ userId }) => userId}
        onLoadMore={onLoadMore}
        renderItem={(member) => (
          <CircleMemberRow
            member={member}
            onOpen={onOpen}
            onFollow={onFollow}
            onEditRoles={canManage ? onEditRoles : undefined}
          />
        )}
        header={
          members.items.length === 0 ? undefined : (
            <View style={styles.header}>
              <OmbrelText
                variant="medium16"
                role="heading"
                color={colors.blueGrey[700]}
                style={styles.heading}
              >
                {usersCapitalized}
              </OmbrelText>
              {canManage && (
                <OmbrelPressable hitSlop={12} onTap={onInvite}>
                  <OmbrelText variant="medium16" color={colors.blue[600]}>
                    {invite}
                  </OmbrelText>
                </OmbrelPressable>
              )}
            </View>
          )
        }
      />
    </View>
  );
}

const styles = StyleSheet.create({
  list: { flex: 1 },
  header: { flexDirection: 'row', gap: 12, paddingHorizontal: 16, paddingVertical: 12 },
  heading: { flex: 1 },
});
