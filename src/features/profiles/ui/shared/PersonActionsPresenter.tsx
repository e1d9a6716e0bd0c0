import { GlitterAvatarEffect } from 'ombrel_ui_components/src/animations/GlitterAvatarEffect';
import { closeSheets, playOverlayEffect } from '../../../../core/overlays/overlays';
import { playGlitter } from '../../../../core/overlays/playGlitter';
import { tellByToast } from '../../../../core/overlays/tellFailure';
import type { Id } from '../../../../core/paging';
import type { Result } from '../../../../core/result';
import { UserStore } from '../../../../core/session/UserStore';
import { Presenter } from '../../../../core/state/Presenter';
import { locate } from '../../../../dependency_injection/locator';
import { createSingleChat } from '../../../chat/domain/createSingleChat';
import { openChat } from '../../../chat/domain/openChat';
import type { ChatOrigin } from '../../../chat/domain/trackChatEvents';
import { blockUser } from '../../domain/blockUser';
import { followStatusOf } from '../../domain/followableUser';
import { followUser } from '../../domain/followUser';
import { followableUser } from '../../domain/PeopleStore';
import { sendGlitterBomb } from '../../domain/sendGlitterBomb';

/** The second of two quick taps comes sooner. */
const doubleTap = 500;

/** What one does with somebody from the row below their name. */
export class PersonActionsPresenter extends Presenter<object> {
  readonly #userId: Id;
  readonly #origin: ChatOrigin;
  #isChanging = false;

  constructor(userId: Id, origin: ChatOrigin) {
    super({});
    this.#userId = userId;
    this.#origin = origin;
  }

  /** The main button: it goes by how one stands to the person. */
  readonly act = () => {
    const person = followableUser(this.#userId);
    if (!person || this.#isChanging) return;
    const status = followStatusOf(person);
    if (status === 'glitterbomb') void this.#throwGlitter();
    else if (status === 'blocked') void this.#change(blockUser(this.#userId, false));
    else void this.#change(followUser(this.#userId, status === 'follow'));
  };

  readonly openChat = async () => {
    const chat = await tellByToast(createSingleChat(this.#userId));
    if ('failure' in chat || this.isClosed) return;
    await closeSheets();
    void openChat(chat.value, this.#origin);
  };

  /** Until it is answered the button takes no other tap: a double tap on "Follow" would throw a glitter bomb. */
  async #change(change: Promise<Result<unknown, unknown>>) {
    this.#isChanging = true;
    await Promise.all([tellByToast(change), new Promise((end) => setTimeout(end, doubleTap))]);
    this.#isChanging = false;
  }

  /** A bomb that didn't go off isn't worth a word. */
  async #throwGlitter() {
    if ('failure' in (await sendGlitterBomb(this.#userId))) return;
    void playGlitter();
    void playOverlayEffect(<GlitterAvatarEffect imageUrl={locate(UserStore).value.user.profileImage} />);
  }
}
