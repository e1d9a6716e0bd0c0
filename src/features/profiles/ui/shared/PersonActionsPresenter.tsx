import { GlitterAvatarEffect } from 'ombrel_ui_components/src/animations/GlitterAvatarEffect';
import { logTap } from '../../../../core/analytics/events';
import { pageInFront } from '../../../../core/navigation/navigation';
import { outlastDoubleTap } from '../../../../core/outlastDoubleTap';
import { closeSheets, playOverlayEffect } from '../../../../core/overlays/overlays';
import { playGlitter } from '../../../../core/overlays/playGlitter';
import { tellByToast } from '../../../../core/overlays/tellFailure';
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
import { followableUser } from '../../domain/PeopleStore';
import { logBlockTap, logFollowTap } from '../../domain/profileEvents';
import { sendGlitterBomb } from '../../domain/sendGlitterBomb';

/** Where one does it: from a chat their face comes down with the glitter, elsewhere one's own. */
type Place = 'profile' | 'circle' | 'chat';

/** What one does with somebody from the row below their name. */
export class PersonActionsPresenter extends Presenter<object> {
  readonly #userId: Id;
  readonly #place: Place;
  #isChanging = false;

  /** Only profiles report their taps, and only a circle's sheet the chat that it opens. */
  constructor(userId: Id, place: Place) {
    super({});
    this.#userId = userId;
    this.#place = place;
  }

  get #isProfile() {
    return this.#place === 'profile';
  }

  /** The main button: it goes by how one stands to the person. */
  readonly act = () => {
    const person = followableUser(this.#userId);
    if (!person || this.#isChanging) return;
    const status = followStatusOf(person);
    if (status === 'glitterbomb') {
      void this.#throwGlitter(this.#place === 'chat' ? person.user : locate(UserStore).value.user);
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
    const here = pageInFront();
    const chat = await tellByToast(createSingleChat(this.#userId));
    if ('failure' in chat || this.isClosed || pageInFront() !== here) return;
    await closeSheets();
    void openChat(chat.value, this.#isProfile ? undefined : { page_name: 'circle_bottom_sheet' });
  };

  /** Until it is answered the button takes no other tap: a double tap on "Follow" would throw a glitter bomb. */
  async #change(change: Promise<Result<unknown, unknown>>) {
    this.#isChanging = true;
    await outlastDoubleTap(tellByToast(change));
    this.#isChanging = false;
  }

  /** One at a time: without a network nothing shows, and what people tapped meanwhile would all go off at once. */
  async #throwGlitter(face: PublicUser) {
    if (this.#isProfile) logTap('private_glitterbomb_button');
    this.#isChanging = true;
    const thrown = await sendGlitterBomb(this.#userId);
    this.#isChanging = false;
    // A bomb that didn't go off isn't worth a word.
    if ('failure' in thrown) return;
    void playGlitter();
    void playOverlayEffect(<GlitterAvatarEffect person={face} />);
  }
}
