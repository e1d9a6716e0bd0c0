import { strings } from '../localization/strings';

/** What people read when something failed. */
export interface DisplayableFailure {
  readonly title: string;
  readonly message: string;
}

export const makeDisplayableFailure = (message = strings().somethingWentWrong): DisplayableFailure => ({
  title: strings().errorTitle,
  message,
});
