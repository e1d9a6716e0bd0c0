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
export function updateProfileInfoAndPublish(info: ProfileFieldChanges) {
  const changed = checkAfterLostResponse(updateProfileInfo(info), async () => {
    const now = successOrNull(await getMyProfile());
    return now && isEqual(withInfo(now, info), now) ? success(undefined) : undefined;
  });
  return mapSuccess(changed, () => publishMyProfile(withInfo(locate(UserStore).value, info)));
}

function withInfo(
  profile: PrivateProfile,
  { username, name, bio, age }: ProfileFieldChanges,
): PrivateProfile {
  const { user } = profile;
  const changed: PublicUser = {
    ...user,
    username: username ?? user.username,
    fullName: name ?? user.fullName,
    bio: bio ?? user.bio,
    shareLink: username === undefined ? user.shareLink : linkWithName(user, username),
  };
  return { ...profile, user: changed, age: age ?? profile.age };
}

/** A profile's link ends with the username, and the old one stops working. */
function linkWithName({ username, shareLink }: PublicUser, next: string) {
  const end = `/${encodeURIComponent(username)}`;
  return shareLink.endsWith(end)
    ? `${shareLink.slice(0, -end.length)}/${encodeURIComponent(next)}`
    : shareLink;
}
