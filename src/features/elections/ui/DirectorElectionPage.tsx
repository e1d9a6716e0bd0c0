import { StyleSheet, View } from 'react-native';
import { OmbrelImageOrEmojiAvatar } from 'ombrel_ui_components/src/avatars/OmbrelImageOrEmojiAvatar';
import { OmbrelAppBar } from 'ombrel_ui_components/src/bars/OmbrelAppBar';
import { OmbrelImageButton } from 'ombrel_ui_components/src/buttons/OmbrelImageButton';
import { circleAvatarProps } from 'ombrel_ui_components/src/posts/postShapes';
import { OmbrelText } from 'ombrel_ui_components/src/text/OmbrelText';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import { usePageFocusEffect } from 'ombrel_ui_components/src/visibility/usePageFocusEffect';
import type { Id } from '../../../core/paging';
import { MissingContent } from '../../../core/state/MissingContent';
import { usePresenter } from '../../../core/state/usePresenter';
import { useStrings } from '../../../localization/strings';
import type { Circle } from '../../circles/domain/circle';
import { useCircle } from '../../circles/domain/CircleStore';
import { useElection } from '../domain/ElectionStore';
import { DirectorElectionPresenter } from './DirectorElectionPresenter';
import { ElectionStandings } from './ElectionStandings';

/** The current results of a circle's director election, and the user's own vote. */
export default function DirectorElectionPage({ circleId }: { circleId: Id }) {
  const [{ problem }, presenter] = usePresenter(DirectorElectionPresenter, circleId);
  const circle = useCircle(circleId);
  const election = useElection(circleId);
  const { howItWorks, nothingToShow } = useStrings();
  usePageFocusEffect(presenter.load);
  return (
    <View style={styles.page}>
      <OmbrelAppBar
        centerTitle={false}
        titleView={circle && <CircleTitle circle={circle} />}
        actions={[
          <OmbrelImageButton
            key="info"
            label={howItWorks}
            asset="assets/images/info_square_outlined.webp"
            onTap={presenter.openElectionsInfo}
          />,
        ]}
      />
      {election ? (
        <ElectionStandings
          election={election}
          // Non-members can't vote, even if they hold seeds.
          onVote={election.mySeedsCount > 0 && circle?.iJoined !== false ? presenter.openVote : undefined}
          onOpen={presenter.openCandidateProfile}
        />
      ) : (
        <MissingContent problem={problem} goneMessage={nothingToShow} onRetry={() => void presenter.load()} />
      )}
    </View>
  );
}

function CircleTitle({ circle }: { circle: Circle }) {
  const { directorElectionTitle } = useStrings();
  return (
    <View style={styles.title}>
      <OmbrelImageOrEmojiAvatar {...circleAvatarProps(circle)} size={48} />
      <View style={styles.texts}>
        <OmbrelText variant="medium16" role="heading" numberOfLines={2}>
          {circle.name}
        </OmbrelText>
        <OmbrelText variant="regular12" color={colors.grey[600]} numberOfLines={2}>
          {directorElectionTitle}
        </OmbrelText>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.grey[100] },
  title: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  texts: { flex: 1 },
});
