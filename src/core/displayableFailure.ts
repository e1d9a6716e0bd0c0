/*
 * Builds the title and text of an error message, with a general text as the fallback.
 */
import { strings } from '../localization/strings';

/** An error message for users. */
export interface DisplayableFailure {
  readonly title: string;
  readonly message: string;
}

/**
 * The default is read at each call, also when `undefined` is passed.
 */
export const makeDisplayableFailure = (message = strings().somethingWentWrong): DisplayableFailure => ({
  title: strings().errorTitle,
  message,
});
