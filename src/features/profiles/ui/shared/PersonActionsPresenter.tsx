import { GlitterAvatarEffect } from 'ombrel_ui_components/src/animations/GlitterAvatarEffect';
import { logTap } from '../../../../core/analytics/events';
import { frontPageKey } from '../../../../core/navigation/navigation';
import { waitOutDoubleTap } from '../../../../core/waitOutDoubleTap';
import { closeSheets, playOverlayEffect } from '../../../../core/overlays/overlays';
import { playGlitter } from '../../../../core/overlays/playGlitter';
import { withFailureToast } from '../../../../core/overlays/withFailureMessage';
import type { Id } from '../../../../core/paging';
import type { Result } from '../../../../core/result';
import type { PublicUser } from '../../../../core/session/publicUser';
import { UserStore } from '../../../../core/session/UserStore';
import { Presenter } from '../../../../core/state/Presenter';
import { locate } from '../../../../dependency_injection/locator';
import { createSingleChat } from '../../../chat/domain/createSingleChat';
import { openChat } from '../../../chat/domain/openChat';
import { blockUser } from '../../domain/blockUser';
import { followStatusOf } from '../../domain/followableUser';
import { followUser } from '../../domain/followUser';
import { getFollowableUser } from '../../domain/PeopleStore';
import { logBlockTap, logFollowTap } from '../../domain/profileEvents';
import { sendGlitterBomb } from '../../domain/sendGlitterBomb';

/** Where the buttons are. In a chat, the glitter shows the other user's picture, elsewhere the signed-in user's. */
type Origin = 'profile' | 'circle' | 'chat';

/** Handles the buttons below another user's name. */
export class PersonActionsPresenter extends Presenter<object> {
  readonly #userId: Id;
  readonly #openedFrom: Origin;
  #isRequestInFlight = false;

  /** `openedFrom` also matters for analytics: taps are tracked only on profiles, and opened chats only elsewhere. */
  constructor(userId: Id, openedFrom: Origin) {
    super({});
    this.#userId = userId;
    this.#openedFrom = openedFrom;
  }

  get #isProfile() {
    return this.#openedFrom === 'profile';
  }

  /**
   * Handles the main button, whose action depends on the relationship to the user. For a glitter bomb, which shows
   * nothing before the response, resolves only then.
   */
  readonly tapMainButton = async () => {
    const person = getFollowableUser(this.#userId);
    if (!person || person.isBlockPending || this.#isRequestInFlight) return;
    const status = followStatusOf(person);
    if (status === 'glitterbomb') {
      await this.#sendGlitterBomb(this.#openedFrom === 'chat' ? person.user : locate(UserStore).value.user);
    } else if (status === 'blocked') {
      if (this.#isProfile) logBlockTap(false);
      void this.#change(blockUser(this.#userId, false));
    } else {
      const shouldFollow = status === 'follow';
      if (this.#isProfile) logFollowTap(shouldFollow);
      void this.#change(followUser(this.#userId, shouldFollow));
    }
  };

  readonly openChat = async () => {
    if (this.#isProfile) logTap('profile_dm_button');
    const pageKey = frontPageKey();
    const chat = await withFailureToast(createSingleChat(this.#userId));
    if ('failure' in chat || this.isClosed || frontPageKey() !== pageKey) return;
    await closeSheets();
    void openChat(chat.value, this.#isProfile ? undefined : { page_name: 'circle_bottom_sheet' });
  };

  /** Ignores taps until the response arrives: a double tap on "Follow" would also send a glitter bomb. */
  async #change(change: Promise<Result<unknown, unknown>>) {
    this.#isRequestInFlight = true;
    await waitOutDoubleTap(withFailureToast(change));
    this.#isRequestInFlight = false;
  }

  /** Sends one at a time. Otherwise, several taps while offline would send as many glitter bombs after reconnecting. */
  async #sendGlitterBomb(personInGlitter: PublicUser) {
    if (this.#isProfile) logTap('private_glitterbomb_button');
    this.#isRequestInFlight = true;
    const result = await sendGlitterBomb(this.#userId);
    this.#isRequestInFlight = false;
    // Failures aren't shown.
    if ('failure' in result) return;
    void playGlitter();
    void playOverlayEffect(<GlitterAvatarEffect person={personInGlitter} />);
  }
}
