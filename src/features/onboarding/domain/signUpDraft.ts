import { StoredFields } from '../../../core/files/StoredFields';
import type { PickedImage } from '../../../core/files/PickedFile';
import type { OnboardingForm } from './OnboardingForm';

type Answers = Partial<Pick<OnboardingForm, 'gender' | 'interestIds' | 'displayName' | 'username'>> & {
  /** ISO 8601. */
  readonly birthDate?: string;
};

/** The answers of a user who isn't signed in yet. `startSession` deletes them. */
const draftStorage = () => new StoredFields<Answers>('sign-up');

/** Stores the answers, so that a reload keeps them. The user then only has to authenticate again. */
export function saveSignUpDraft({ birthDate, gender, interestIds, displayName, username }: OnboardingForm) {
  const answers = { birthDate: birthDate?.toJSON(), gender, interestIds, displayName, username };
  draftStorage().save(answers);
}

export function readSignUpDraft(): Partial<OnboardingForm> {
  const { birthDate, ...answers } = draftStorage().read();
  return birthDate ? { ...answers, birthDate: new Date(birthDate) } : answers;
}

/** Stores the file itself, because it may not be uploaded yet. */
export const saveSignUpPhoto = (picture: PickedImage) =>
  draftStorage().save(draftStorage().read(), { picture });

export const readSignUpPhoto = async () => (await draftStorage().readFiles()).picture;
