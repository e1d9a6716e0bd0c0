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

/** Returns only the values that differ from the user's current ones. */
export function removeUnchanged(user: PublicUser, changes: ProfileChanges): ProfileChanges {
  const { username, name, bio, picture, cover } = changes;
  const ifChanged = (current: string, next?: string) => (next === current ? undefined : next);
  return {
    username: ifChanged(user.username, username),
    name: ifChanged(user.fullName, name?.trim()),
    bio: ifChanged(user.bio, bio?.trim()),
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
