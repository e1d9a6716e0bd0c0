import { logTap } from '../../../../core/analytics/events';
import { hasDefinedValue } from '../../../../core/equality';
import { askAboutChanges } from '../../../../core/overlays/askAboutChanges';
import { withFailureSheet } from '../../../../core/overlays/withFailureMessage';
import { failed, success, type Result } from '../../../../core/result';
import { UserStore } from '../../../../core/session/UserStore';
import { FormPresenter } from '../../../../core/state/FormPresenter';
import { ObservableStore } from '../../../../core/state/ObservableStore';
import { locate } from '../../../../dependency_injection/locator';
import { strings } from '../../../../localization/strings';
import { pickValidImage } from '../../../media/ui/shared/pickImage';
import { withoutUnchanged, type ProfileChanges } from '../../domain/profileChanges';
import { updateProfileInfoAndPublish } from '../../domain/updateProfileInfoAndPublish';
import { updateProfileCover, updateProfileImage } from '../../domain/updateProfilePictures';
import { UsernameCheck, type UsernameState } from '../../domain/UsernameCheck';

export class EditProfilePresenter extends FormPresenter<ProfileChanges> {
  readonly usernameState = new ObservableStore<UsernameState>('unchecked');
  readonly #check = new UsernameCheck((state) => this.usernameState.publish(state));
  readonly #closePage: (hasSaved: boolean) => void;

  constructor(closePage: (hasSaved: boolean) => void) {
    super('my profile');
    this.#closePage = closePage;
  }

  override start() {
    super.start();
    this.#checkUsername();
    this.onClose(this.#check.cancel);
  }

  readonly changeUsername = (username: string) => {
    this.change({ username });
    this.#checkUsername();
  };

  readonly choosePicture = () => {
    logTap('edit_profile_image_tap');
    return this.choose(async () => {
      const picture = await pickValidImage();
      return picture && { picture };
    });
  };

  readonly chooseCover = () =>
    this.choose(async () => {
      const cover = await pickValidImage();
      return cover && { cover };
    });

  /** Saves each part separately. Only the parts that failed stay in the form. */
  readonly save = async () => {
    const answer = await this.saveOnce(async () => {
      if (await this.#isNameTaken()) return failed('usernameTaken');
      const { picture, cover, ...info } = this.unsavedChanges(this.viewModel.changes);
      const answers = [
        picture && (await this.#send(updateProfileImage(picture), { picture: undefined })),
        cover && (await this.#send(updateProfileCover(cover), { cover: undefined })),
        hasDefinedValue(info) && (await this.#send(updateProfileInfoAndPublish(info), clearedTextFields)),
      ];
      return answers.find((one) => one && 'failure' in one) || success(undefined);
    });
    if (answer && 'value' in answer) this.#closePage(true);
    // Another user may have taken the name in the meantime.
    else if (this.usernameState.value === 'free') this.#checkUsername();
  };

  /** Returns true if the page may close without saving. */
  readonly askToLeave = async (maySave: boolean) => {
    const { unsavedProfileInfo, editedProfileInfo } = strings();
    const answer = await askAboutChanges({ title: unsavedProfileInfo, text: editedProfileInfo, maySave });
    if (maySave) logTap('edit_profile_save_with_changes_button', String(answer === 'save'));
    if (answer === 'save') void this.save();
    return answer === 'discard';
  };

  protected override unsavedChanges(changes: ProfileChanges) {
    return withoutUnchanged(locate(UserStore).value.user, changes);
  }

  async #send<Answer extends Result<unknown, void>>(sending: Promise<Answer>, done: ProfileChanges) {
    const answer = await withFailureSheet(sending);
    if ('value' in answer) this.applyChange(done);
    return answer;
  }

  /** Waits for a pending check: the user may have typed just before saving. */
  #isNameTaken() {
    const { usernameState } = this;
    return new Promise<boolean>((settle) => {
      const tell = (state: UsernameState) => state !== 'pending' && settle(state === 'taken');
      this.onClose(usernameState.subscribe(tell));
      tell(usernameState.value);
    });
  }

  /** The user's current name needs no check. */
  #checkUsername() {
    const { username } = this.unsavedChanges(this.viewModel.changes);
    if (username === undefined) this.#check.cancel();
    else this.#check.change(username);
  }
}

const clearedTextFields = { username: undefined, name: undefined, bio: undefined };
