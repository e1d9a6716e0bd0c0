import { StyleSheet, View } from 'react-native';
import { OmbrelLoader } from 'ombrel_ui_components/src/signs/OmbrelLoader';
import { SheetBody } from 'ombrel_ui_components/src/sheets/SheetBody';
import { SheetDragHandle } from 'ombrel_ui_components/src/sheets/SheetDragHandle';
import { OmbrelText } from 'ombrel_ui_components/src/text/OmbrelText';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import type { Id } from '../../../../core/paging';
import { usePresenter } from '../../../../core/state/usePresenter';
import { useFollowableUser } from '../../domain/PeopleStore';
import { ProfileInfo } from './ProfileInfo';
import { UserStatisticsPresenter } from './UserStatisticsPresenter';

export function UserStatisticsSheet({ userId, onClose }: { userId: Id; onClose: () => void }) {
  const [{ following, vibe }, presenter] = usePresenter(UserStatisticsPresenter, userId, onClose);
  const person = useFollowableUser(userId);
  return (
    <View style={styles.sheet}>
      <SheetDragHandle />
      {person && following !== undefined ? (
        <>
          <ProfileInfo
            user={person.user}
            followers={person.followers}
            following={following}
            vibe={vibe}
            onFollowersTap={() => void presenter.openFollowers()}
          />
          <View style={styles.divider} />
          {person.user.bio !== '' && (
            <SheetBody>
              <OmbrelText variant="light14" color={colors.grey[800]} style={styles.bio}>
                {person.user.bio}
              </OmbrelText>
            </SheetBody>
          )}
        </>
      ) : (
        <View style={styles.loading}>
          <OmbrelLoader />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  sheet: { flexShrink: 1, paddingVertical: 20, gap: 20 },
  loading: { height: 160, alignItems: 'center', justifyContent: 'center' },
  divider: { height: 1, backgroundColor: colors.blueGrey[300] },
  bio: { paddingHorizontal: 20 },
});
