import { strings } from '../../../localization/strings';

type UsernameValidationErrorType = 'isEmpty' | 'tooLong' | 'containsSpaces' | 'isNotLowerCase';

/** Returns what is wrong with a username, or undefined if it is valid. Only the back end knows if it is free. */
export function validateUsername(username: string): UsernameValidationErrorType | undefined {
  if (username === '') return 'isEmpty';
  if (username.length > 30) return 'tooLong';
  if (username.includes(' ')) return 'containsSpaces';
  return username === username.toLowerCase() ? undefined : 'isNotLowerCase';
}

/** The error text below the username field; "" for a valid name. */
export function usernameErrorText(username: string, isTaken: boolean): string {
  const texts = strings();
  if (isTaken) return texts.usernameAlreadyExists;
  const error = validateUsername(username);
  if (!error) return '';
  return {
    isEmpty: texts.usernameCannotBeEmpty,
    tooLong: texts.usernameTooLong,
    containsSpaces: texts.usernameNoSpaces,
    isNotLowerCase: texts.usernameMustBeLowercase,
  }[error];
}
