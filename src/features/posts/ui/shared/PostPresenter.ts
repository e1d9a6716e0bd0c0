import type { PollSide } from 'ombrel_ui_components/src/polls/PollAnswerPane';
import { isFeatureEnabled } from '../../../../core/feature_flags/featureFlags';
import { playGlitter } from '../../../../core/overlays/playGlitter';
import { withFailureSheet, withFailureToast } from '../../../../core/overlays/withFailureMessage';
import type { Id } from '../../../../core/paging';
import { successOrNull } from '../../../../core/result';
import { Presenter } from '../../../../core/state/Presenter';
import { locate } from '../../../../dependency_injection/locator';
import { displayableJoinFailure } from '../../../circles/domain/displayableJoinFailure';
import { SavedNotice } from '../../../collections/ui/shared/SavedNotice';
import { openCircleOfPost, openPersonOfPost } from '../../domain/openFromPost';
import { openComments } from '../../domain/openPost';
import { answerToVoteFor, voteFor } from '../../domain/poll';
import { followAuthor, joinCircleOfPost } from '../../domain/joinFromPost';
import { hasFeedEvents, type PostPlace } from '../../domain/postPlace';
import { PostStore } from '../../domain/PostStore';
import { doubleTapPost, tapReaction } from '../../domain/tapReaction';
import { tapBookmark } from '../../domain/tapBookmark';
import { shareLinkOf, sharePost } from '../share/sharePost';

interface PostViewModel {
  /** How often a double tap has started the heart animation. */
  readonly heartCount: number;
  readonly isVoting: boolean;
}

/**
 * The actions on a post, wherever it is shown. Taps take effect at once. A failed action is rolled back, with an error
 * message where the rollback alone isn't clear enough.
 */
export class PostPresenter extends Presenter<PostViewModel> {
  readonly #postId: Id;
  readonly #shownIn: PostPlace;

  constructor(postId: Id, shownIn: PostPlace) {
    super({ heartCount: 0, isVoting: false });
    this.#postId = postId;
    this.#shownIn = shownIn;
    this.openComments = shownIn === 'page' ? undefined : () => void openComments(this.#post, shownIn);
  }

  readonly like = () => void tapReaction(this.#post, 'like', this.#shownIn);
  readonly dislike = () => void tapReaction(this.#post, 'dislike', this.#shownIn);
  readonly save = () => void this.#save();
  readonly share = () =>
    void (hasFeedEvents(this.#shownIn)
      ? sharePost(this.#post)
      : this.#withFailureMessage(shareLinkOf(this.#post)));
  /** Undefined on the post's own page, which already shows the comments. */
  readonly openComments: (() => void) | undefined;

  readonly doubleTap = () => {
    if (doubleTapPost(this.#post, this.#shownIn))
      this.emitIfNotClosed({ heartCount: this.viewModel.heartCount + 1 });
  };

  readonly follow = () => void this.#withFailureMessage(followAuthor(this.#post, this.#shownIn));
  readonly openAuthor = () => void openPersonOfPost(this.#post, this.#shownIn);
  readonly join = () => void withFailureToast(joinCircleOfPost(this.#post), displayableJoinFailure);
  readonly openCircle = () => void openCircleOfPost(this.#post);
  readonly vote = (side: PollSide) => void this.#vote(side);

  async #save() {
    const notice = locate(SavedNotice);
    notice.close();
    const result = await tapBookmark(this.#post, this.#shownIn);
    const post = locate(PostStore).get(this.#postId);
    const isSaved = successOrNull(result) === 'fulfilled' && post?.saved;
    if (isSaved && isFeatureEnabled('collectionsEnabled')) notice.show(post, this.#shownIn);
  }

  async #vote(side: PollSide) {
    const { content } = this.#post;
    const answer = content.type === 'POLL' && answerToVoteFor(content, side);
    if (!answer) return;
    // On the post's own page, a vote is shown only after the back end has accepted it.
    const waitsForResponse = this.#shownIn === 'page';
    const voting = voteFor(this.#postId, answer.id, { waitForResponse: waitsForResponse });
    if (!waitsForResponse) void playGlitter(untilFailure(voting));
    this.emitIfNotClosed({ isVoting: waitsForResponse });
    const result = await withFailureToast(voting);
    this.emitIfNotClosed({ isVoting: false });
    if ('value' in result && waitsForResponse) void playGlitter();
  }

  get #withFailureMessage() {
    return this.#shownIn === 'page' ? withFailureToast : withFailureSheet;
  }

  get #post() {
    return locate(PostStore).get(this.#postId)!;
  }
}

/** Resolves if the vote fails. Never resolves if it succeeds. */
const untilFailure = (voting: Promise<object>) =>
  new Promise<void>((resolve) => void voting.then((result) => 'failure' in result && resolve()));
