import { isEqual } from '../../../core/equality';
import { checkAfterLostResponse } from '../../../core/graphql/lostResponses';
import { mapSuccess, success, successOrNull } from '../../../core/result';
import type { PrivateProfile } from '../../../core/session/privateProfile';
import type { PublicUser } from '../../../core/session/publicUser';
import { UserStore } from '../../../core/session/UserStore';
import { locate } from '../../../dependency_injection/locator';
import { updateProfileInfo, type ProfileFieldChanges } from '../data/myProfileRepository';
import { getMyProfile } from '../data/usersRepository';
import { publishMyProfile } from './myProfile';

/** Updates the signed-in user's profile, and shows the change once the back end confirms. */
export function updateProfileInfoAndPublish(changes: ProfileFieldChanges) {
  const result = checkAfterLostResponse(updateProfileInfo(changes), async () => {
    const storedProfile = successOrNull(await getMyProfile());
    return storedProfile && isEqual(withChanges(storedProfile, changes), storedProfile)
      ? success(undefined)
      : undefined;
  });
  return mapSuccess(result, () => publishMyProfile(withChanges(locate(UserStore).value, changes)));
}

function withChanges(
  profile: PrivateProfile,
  { username, name, bio, age }: ProfileFieldChanges,
): PrivateProfile {
  const { user } = profile;
  const changedUser: PublicUser = {
    ...user,
    username: username ?? user.username,
    fullName: name ?? user.fullName,
    bio: bio ?? user.bio,
    shareLink: username === undefined ? user.shareLink : replaceNameInLink(user, username),
  };
  return { ...profile, user: changedUser, age: age ?? profile.age };
}

/** A profile's link ends with the username, and the old one stops working. */
function replaceNameInLink({ username, shareLink }: PublicUser, newName: string) {
  const oldEnd = `/${encodeURIComponent(username)}`;
  return shareLink.endsWith(oldEnd)
    ? `${shareLink.slice(0, -oldEnd.length)}/${encodeURIComponent(newName)}`
    : shareLink;
}
