import { StyleSheet, View } from 'react-native';
import type { AvatarPerson } from '../avatars/PersonAvatar';
import { GradientShade } from '../images/GradientShade';
import { AnimatedView } from '../motion/AnimatedView';
import { transition } from '../motion/transition';
import { useUiTexts } from '../OmbrelUiProvider';
import type { Poll } from '../posts/postShapes';
import { OmbrelLoader } from '../signs/OmbrelLoader';
import { OmbrelText } from '../text/OmbrelText';
import { colors } from '../theme/colors';
import { softTextShadow } from '../theme/textShadows';
import { PollAnswerPane, type PollSide } from './PollAnswerPane';

type Props = {
  poll: Poll;
  /** Omit it to show the poll without voting. */
  onVote?: (side: PollSide) => void;
  onDoubleTap?: () => void;
  /** The signed-in user, whose picture is shown on the selected answer. */
  voter?: AvatarPerson;
  /** Set while a vote is in flight. Already shows the results. */
  isBusy?: boolean;
  hasRoundCorners?: boolean;
};

/** A poll with two pictures side by side. A tap on a picture votes for it. Fills its container. */
export function TwoAnswerPoll(props: Props) {
  const { poll, onVote, onDoubleTap, voter, isBusy = false, hasRoundCorners } = props;
  const { tapLeftOrRight } = useUiTexts();
  const votedSide = getVotedSide(poll);
  const showsResults = votedSide !== undefined || isBusy;
  const showsHint = !showsResults && onVote !== undefined && poll.answers.length > 0;
  return (
    <View
      {...(onVote && { role: 'radiogroup', 'aria-label': poll.question })}
      style={[styles.poll, hasRoundCorners && styles.round]}
    >
      {(['left', 'right'] as const).map((side, index) => {
        const answer = poll.answers[index];
        const share = poll.votesTotal > 0 ? (answer?.votesCount ?? 0) / poll.votesTotal : 0;
        return (
          <PollAnswerPane
            key={side}
            side={side}
            imageUrl={answer?.imageUrl ?? ''}
            isChosen={votedSide === side}
            isReadOnly={!onVote}
            share={showsResults ? share : undefined}
            voter={voter}
            onTap={onVote && answer && votedSide !== side ? () => onVote(side) : undefined}
            onDoubleTap={onDoubleTap}
          />
        );
      })}
      {!showsResults && <GradientShade look="title" />}
      <AnimatedView
        aria-hidden={!showsHint}
        style={[
          styles.hint,
          { opacity: showsHint ? 1 : 0, transform: [{ translateY: showsHint ? 0 : 100 }] },
        ]}
      >
        <OmbrelText variant="regular18" color="#FFFFFFE6" style={[styles.centered, softTextShadow]}>
          {tapLeftOrRight}
        </OmbrelText>
      </AnimatedView>
      {isBusy && (
        <View style={styles.busy}>
          <OmbrelLoader color={colors.grey[100]} />
        </View>
      )}
    </View>
  );
}

function getVotedSide({ answers, votedAnswer }: Poll): PollSide | undefined {
  if (!votedAnswer) return undefined;
  return answers[1]?.id === votedAnswer ? 'right' : 'left';
}

const slideTransition = transition(['opacity', 'transform'], 250);

const styles = StyleSheet.create({
  poll: { flex: 1, flexDirection: 'row', overflow: 'hidden' },
  round: { borderRadius: 8 },
  centered: { textAlign: 'center' },
  hint: {
    position: 'absolute',
    left: 16,
    right: 16,
    bottom: '8%',
    pointerEvents: 'none',
    ...slideTransition,
  },
  busy: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    pointerEvents: 'none',
  },
});
