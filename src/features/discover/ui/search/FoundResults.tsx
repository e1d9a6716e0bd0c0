import { View } from 'react-native';
import { FlashList } from 'ombrel_ui_components/src/lists/FlashList';
import { hideKeyboardOnDrag } from 'ombrel_ui_components/src/lists/hideKeyboardOnDrag';
import { SectionHeader } from 'ombrel_ui_components/src/rows/SectionHeader';
import { useFeature } from '../../../../core/feature_flags/useFeature';
import type { Id } from '../../../../core/paging';
import type { Person } from '../../../../core/session/person';
import { useStrings } from '../../../../localization/strings';
import { openUserProfile } from '../../../profiles/domain/openUserProfile';
import { UserFollowRow } from '../../../profiles/ui/shared/UserFollowRow';
import { JoinableCircleTile } from '../circles/JoinableCircleTile';
import type { DiscoverSearchPresenter } from './DiscoverSearchPresenter';

interface Props {
  circleIds: readonly Id[];
  users: readonly Person[];
  presenter: DiscoverSearchPresenter;
}

export function FoundResults({ circleIds, users, presenter }: Props) {
  const { circleResults, userResults } = useStrings();
  const canFollow = useFeature('followButtonOnDiscoverPageResultsEnabled');
  return (
    <FlashList
      data={users}
      keyExtractor={({ id }) => id}
      keyboardShouldPersistTaps="handled"
      {...hideKeyboardOnDrag}
      ListHeaderComponent={
        <>
          {circleIds.length > 0 && <SectionHeader title={circleResults} style={headingStyle} />}
          <View style={circlesStyle}>
            {circleIds.map((id) => (
              <JoinableCircleTile
                key={id}
                circleId={id}
                onTap={() => presenter.openCircle(id)}
                onJoin={() => presenter.joinCircle(id)}
              />
            ))}
          </View>
          {users.length > 0 && <SectionHeader title={userResults} style={headingStyle} />}
        </>
      }
      renderItem={({ item }) => (
        <UserFollowRow
          user={item}
          onFollow={canFollow ? presenter.follow : undefined}
          onOpen={(id) => void openUserProfile(id)}
        />
      )}
    />
  );
}

// The rows of users have their own padding.
const headingStyle = { paddingHorizontal: 16 };
const circlesStyle = { paddingHorizontal: 16, paddingBottom: 12 };
