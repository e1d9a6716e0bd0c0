import { KeptChanges } from '../../../core/files/KeptChanges';
import type { PickedImage } from '../../../core/files/PickedFile';
import type { OnboardingForm } from './OnboardingForm';

type Answers = Partial<Pick<OnboardingForm, 'gender' | 'interestIds' | 'displayName' | 'username'>> & {
  /** As JSON writes it. */
  readonly birthDate?: string;
};

/** Of whoever isn't signed in: `startSession` forgets them. */
const kept = () => new KeptChanges<Answers>('sign-up');

/** Who somebody is they prove anew after a reload, and the rest is there already. */
export function keepAnswers({ birthDate, gender, interestIds, displayName, username }: OnboardingForm) {
  const answers = { birthDate: birthDate?.toJSON(), gender, interestIds, displayName, username };
  kept().keep(answers);
}

export function readKeptAnswers(): Partial<OnboardingForm> {
  const { birthDate, ...answers } = kept().read();
  return birthDate ? { ...answers, birthDate: new Date(birthDate) } : answers;
}

/** The upload may not have ended, so the file itself is kept. */
export const keepPhoto = (picture: PickedImage) => kept().keep(kept().read(), { picture });

export const readKeptPhoto = async () => (await kept().readFiles()).picture;
