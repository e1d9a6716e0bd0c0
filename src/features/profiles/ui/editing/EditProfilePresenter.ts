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
import { removeUnchanged, type ProfileChanges } from '../../domain/profileChanges';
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
    const result = await this.saveOnce(async () => {
      if (await this.#isNameTaken()) return failed('usernameTaken');
      const { picture, cover, ...info } = this.unsavedChanges(this.viewModel.changes);
      const results = [
        picture && (await this.#send(updateProfileImage(picture), { picture: undefined })),
        cover && (await this.#send(updateProfileCover(cover), { cover: undefined })),
        hasDefinedValue(info) && (await this.#send(updateProfileInfoAndPublish(info), clearedTextFields)),
      ];
      return results.find((result) => result && 'failure' in result) || success(undefined);
    });
    if (result && 'value' in result) this.#closePage(true);
    // Another user may have taken the name in the meantime.
    else if (this.usernameState.value === 'free') this.#checkUsername();
  };

  /** Returns true if the page may close without saving. */
  readonly askToLeave = async (maySave: boolean) => {
    const { unsavedProfileInfo, editedProfileInfo } = strings();
    const choice = await askAboutChanges({ title: unsavedProfileInfo, text: editedProfileInfo, maySave });
    if (maySave) logTap('edit_profile_save_with_changes_button', String(choice === 'save'));
    if (choice === 'save') void this.save();
    return choice === 'discard';
  };

  protected override unsavedChanges(changes: ProfileChanges) {
    return removeUnchanged(locate(UserStore).value.user, changes);
  }

  async #send<Answer extends Result<unknown, void>>(request: Promise<Answer>, savedFields: ProfileChanges) {
    const result = await withFailureSheet(request);
    if ('value' in result) this.applyChange(savedFields);
    return result;
  }

  /** Waits for a pending check: the user may have typed just before saving. */
  #isNameTaken() {
    const { usernameState } = this;
    return new Promise<boolean>((resolve) => {
      const resolveUnlessPending = (state: UsernameState) =>
        state !== 'pending' && resolve(state === 'taken');
      this.onClose(usernameState.subscribe(resolveUnlessPending));
      resolveUnlessPending(usernameState.value);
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
