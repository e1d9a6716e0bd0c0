import { StyleSheet, View } from 'react-native';
import { OmbrelSearchField } from 'ombrel_ui_components/src/inputs/OmbrelSearchField';
import { OmbrelPagedListView } from 'ombrel_ui_components/src/lists/OmbrelPagedListView';
import { SectionHeader } from 'ombrel_ui_components/src/rows/SectionHeader';
import { OmbrelText } from 'ombrel_ui_components/src/text/OmbrelText';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import type { PaginatedList } from '../../../../core/paging';
import { useStrings } from '../../../../localization/strings';
import { PersonRow } from '../../../profiles/ui/shared/PersonRow';
import type { SliceMember } from '../../domain/loadSliceMembers';
import type { SliceDetailsPresenter, SliceRow } from './SliceDetailsPresenter';

interface Props {
  people: PaginatedList<SliceRow>;
  search: string;
  onInvite?: () => void;
  presenter: SliceDetailsPresenter;
}

/** The leaders of a slice, and its other members. */
export function SliceMembersTab({ people, search, onInvite, presenter }: Props) {
  const { invite, searchUser, modsAndDirector, membersLower } = useStrings();
  const titles = { leaders: modsAndDirector, members: membersLower };
  return (
    <OmbrelPagedListView
      list={people}
      keyOf={(row) => (typeof row === 'string' ? row : row.user.id)}
      onLoadMore={presenter.loadMore}
      header={
        <View style={styles.search}>
          <OmbrelSearchField hint={searchUser} value={search} onChanged={presenter.search} />
        </View>
      }
      renderItem={(row) =>
        typeof row === 'string' ? (
          <SectionHeader
            title={titles[row]}
            action={row === 'leaders' && onInvite ? { label: invite, onTap: onInvite } : undefined}
            style={styles.heading}
          />
        ) : (
          <SliceMemberRow member={row} />
        )
      }
    />
  );
}

function SliceMemberRow({ member: { user, role } }: { member: SliceMember }) {
  const texts = useStrings();
  const roleLabels = {
    NONE: texts.unknown,
    OWNER: texts.ownerRole,
    PENDING: texts.pending,
    DIRECTOR: texts.director,
    MODERATOR: texts.modLabel,
    MEMBER: texts.member,
  };
  return (
    <PersonRow
      person={user}
      trailing={
        <OmbrelText variant="medium16" color={colors.lightBlue[700]}>
          {roleLabels[role]}
        </OmbrelText>
      }
    />
  );
}

const styles = StyleSheet.create({
  search: { paddingHorizontal: 16, paddingTop: 16, paddingBottom: 4 },
  heading: { paddingHorizontal: 16, marginTop: 12 },
});
