import { StyleSheet, useWindowDimensions } from 'react-native';
import { PlainView } from 'ombrel_ui_components/src/layout/PlainView';
import { MaybePressable } from 'ombrel_ui_components/src/buttons/MaybePressable';
import { TwoAnswerPoll } from 'ombrel_ui_components/src/polls/TwoAnswerPoll';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import { UserStore } from '../../../../core/session/UserStore';
import { useStore } from '../../../../core/state/useStore';
import { locate } from '../../../../dependency_injection/locator';
import { PollQuestion } from './PollQuestion';
import { PostAuthor } from './PostAuthor';
import { PostFrame } from './PostFrame';
import type { PostViewProps } from './postViewProps';

/** A question with two pictures to vote for. */
export function PollPostView(props: PostViewProps) {
  const { post, presenter, shownIn, onOpen } = props;
  const { height } = useWindowDimensions();
  const { user } = useStore(locate(UserStore));
  const { content } = post;
  if (content.type !== 'POLL') return null;
  const isCard = shownIn === 'feed';
  // On a phone in landscape, the pictures are next to the question. Below it, they would have almost no height.
  const isShortScreen = height < 500;
  return (
    <PostFrame {...props}>
      <PlainView
        style={[
          styles.poll,
          isShortScreen && styles.sideBySide,
          isCard && [styles.card, { height: height / 2 }],
        ]}
      >
        <PlainView style={[styles.text, isShortScreen && styles.half]}>
          <PostAuthor post={post} presenter={presenter} />
          <MaybePressable onTap={onOpen}>
            <PollQuestion poll={content} maxLines={4} />
          </MaybePressable>
        </PlainView>
        <PlainView
          style={
            isCard
              ? styles.restOfCard
              : [{ height: height * 0.4, flexShrink: 1 }, isShortScreen && styles.half]
          }
        >
          <TwoAnswerPoll
            poll={content}
            onVote={presenter.vote}
            onDoubleTap={presenter.doubleTap}
            voter={user}
            hasRoundCorners
          />
        </PlainView>
      </PlainView>
    </PostFrame>
  );
}

const styles = StyleSheet.create({
  poll: { flexShrink: 1, marginHorizontal: 8, gap: 12 },
  card: {
    paddingVertical: 8,
    borderRadius: 8,
    borderWidth: 1,
    borderColor: colors.grey[900],
    backgroundColor: colors.grey[100],
  },
  sideBySide: { flexDirection: 'row' },
  half: { flex: 1 },
  text: { paddingHorizontal: 10, gap: 8 },
  restOfCard: { flex: 1, marginHorizontal: 10 },
});
