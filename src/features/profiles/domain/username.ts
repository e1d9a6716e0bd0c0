import { strings } from '../../../localization/strings';

type UsernameValidationErrorType = 'isEmpty' | 'tooLong' | 'containsSpaces' | 'isNotLowerCase';

/** What is wrong with a username, as far as the app can tell without the back end. */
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
