import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { OmbrelImageAsset } from 'ombrel_ui_components/src/assets/OmbrelImageAsset';
import { OmbrelButton } from 'ombrel_ui_components/src/buttons/OmbrelButton';
import { readingColumn } from 'ombrel_ui_components/src/layout/readingColumn';
import { CenteredMessage } from 'ombrel_ui_components/src/notices/CenteredMessage';
import { OmbrelText } from 'ombrel_ui_components/src/text/OmbrelText';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import type { Id } from '../../../core/paging';
import { useStrings } from '../../../localization/strings';
import type { DirectorCandidate, DirectorElection } from '../domain/election';
import { VoteCandidateCard } from './VoteCandidateCard';

interface Props {
  election: DirectorElection;
  /** Omitted if the user can't vote. */
  onVote?: () => void;
  onOpen: (userId: Id) => void;
}

/** The top three candidates, and below them the user's own vote. */
export function ElectionStandings({ election, onVote, onOpen }: Props) {
  const { allVotes, myVotes, mySeedsCount } = election;
  const texts = useStrings();
  const { bottom } = useSafeAreaInsets();
  const topCandidates = [1, 2, 3].flatMap((rank) => allVotes.filter(({ position }) => position === rank));
  return (
    <>
      <ScrollView contentContainerStyle={styles.content}>
        <View style={styles.chip}>
          <OmbrelImageAsset name="assets/images/acorn.webp" width={20} />
          <OmbrelText variant="regular18" color={colors.grey[900]} style={styles.chipText}>
            {texts.seedsInCircle(String(mySeedsCount))}
          </OmbrelText>
        </View>
        <Candidates title={texts.liveResults} candidates={topCandidates} onOpen={onOpen} />
        {topCandidates.length === 0 && <CenteredMessage text={texts.nothingToShow} />}
        {myVotes.length > 0 && <Candidates title={texts.myVote} candidates={myVotes} onOpen={onOpen} />}
      </ScrollView>
      {onVote && (
        <View style={[styles.footer, { paddingBottom: bottom + 12 }]}>
          <OmbrelButton
            title={myVotes.length > 0 ? texts.changeVote : texts.voteForDirectorTitle}
            wide
            onTap={onVote}
          />
        </View>
      )}
    </>
  );
}

const Candidates = ({
  title,
  candidates,
  onOpen,
}: Pick<Props, 'onOpen'> & { title: string; candidates: readonly DirectorCandidate[] }) => (
  <View style={styles.candidates}>
    <OmbrelText variant="medium19" role="heading">
      {title}
    </OmbrelText>
    {candidates.map((candidate) => (
      <VoteCandidateCard
        key={candidate.user.id}
        candidate={candidate}
        onTap={() => onOpen(candidate.user.id)}
      />
    ))}
  </View>
);

const styles = StyleSheet.create({
  content: { ...readingColumn, paddingHorizontal: 16, paddingTop: 16, paddingBottom: 24, gap: 20 },
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'center',
    gap: 4,
    paddingHorizontal: 16,
    paddingVertical: 12,
    borderRadius: 12,
    backgroundColor: colors.grey[200],
  },
  chipText: { flexShrink: 1 },
  candidates: { gap: 16 },
  footer: { ...readingColumn, paddingHorizontal: 24, paddingTop: 12 },
});
