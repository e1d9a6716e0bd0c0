import { logTap } from '../../../../core/analytics/events';
import type { PickedImage } from '../../../../core/files/PickedFile';
import { removeInvalidFiles } from '../../../../core/files/removeInvalidFiles';
import { withFailureSheet } from '../../../../core/overlays/withFailureMessage';
import { Presenter } from '../../../../core/state/Presenter';
import { locate } from '../../../../dependency_injection/locator';
import { uploadFile } from '../../../media/domain/uploadFile';
import { pickImage } from '../../../media/ui/shared/pickImage';
import { saveSignUpPhoto, readSignUpPhoto } from '../../domain/signUpDraft';
import { OnboardingCoordinator } from '../../domain/OnboardingCoordinator';
import type { OnboardingForm } from '../../domain/OnboardingForm';

interface ProfilePhotoViewModel {
  /** Undefined until the photo is uploaded. */
  readonly photo: OnboardingForm['profileImage'];
  readonly isUploading: boolean;
}

export class ProfilePhotoPresenter extends Presenter<ProfilePhotoViewModel> {
  readonly #coordinator = locate(OnboardingCoordinator);

  constructor() {
    super({ photo: locate(OnboardingCoordinator).form.profileImage, isUploading: false });
  }

  override start() {
    if (!this.viewModel.photo) void this.#uploadSavedPhoto();
  }

  get displayName() {
    return this.#coordinator.form.displayName;
  }

  choose = async () => {
    const { photo, isUploading } = this.viewModel;
    if (isUploading) return;
    logTap(photo ? 'onboarding_photo_change_button' : 'onboarding_photo_add_button');
    const picked = await pickImage();
    const [image] = removeInvalidFiles(picked ? [picked] : []);
    if (!image || this.isClosed) return;
    saveSignUpPhoto(image);
    await this.#upload(image);
  };

  goToNextStep = () => {
    logTap('onboarding_photo_continue_button');
    void this.#coordinator.completeStep('profilePhotoForm', { profileImage: this.viewModel.photo });
  };

  /** Uploads the photo that the user chose before a reload. */
  async #uploadSavedPhoto() {
    const picture = await readSignUpPhoto();
    const { photo, isUploading } = this.viewModel;
    if (picture && !photo && !isUploading && !this.isClosed) await this.#upload(picture);
  }

  async #upload(image: PickedImage) {
    this.emitIfNotClosed({ isUploading: true });
    const result = await withFailureSheet(uploadFile(image, 'ProfileImages'));
    this.emitIfNotClosed({
      isUploading: false,
      ...('value' in result && { photo: { ...image, id: result.value } }),
    });
  }
}
