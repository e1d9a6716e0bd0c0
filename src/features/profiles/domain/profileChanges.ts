import type { PickedImage } from '../../../core/files/PickedFile';
import type { PublicUser } from '../../../core/session/publicUser';
import { strings } from '../../../localization/strings';
import { usernameErrorText } from './username';

/** The user's changes to their profile. Omitted fields stay unchanged. */
export interface ProfileChanges {
  readonly username?: string;
  readonly name?: string;
  readonly bio?: string;
  readonly picture?: PickedImage;
  readonly cover?: PickedImage;
}

/** Leaves out unchanged values. */
export function withoutUnchanged(user: PublicUser, changes: ProfileChanges): ProfileChanges {
  const { username, name, bio, picture, cover } = changes;
  const unless = (known: string, text?: string) => (text === known ? undefined : text);
  return {
    username: unless(user.username, username),
    name: unless(user.fullName, name?.trim()),
    bio: unless(user.bio, bio?.trim()),
    picture,
    cover,
  };
}

/** The error texts below the fields; "" for valid fields. */
export function fieldErrors({ username, name }: ProfileChanges, isUsernameTaken: boolean) {
  return {
    username: username === undefined ? '' : usernameErrorText(username, isUsernameTaken),
    name: name === '' ? strings().nameCannotBeEmpty : '',
  };
}
