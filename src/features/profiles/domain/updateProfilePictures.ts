import type { PickedImage } from '../../../core/files/PickedFile';
import { checkAfterLostResponse } from '../../../core/graphql/lostResponses';
import { mapSuccess, success, successOrNull, type Result } from '../../../core/result';
import { UserStore } from '../../../core/session/UserStore';
import { locate } from '../../../dependency_injection/locator';
import * as repository from '../data/myProfileRepository';
import { getMyProfile } from '../data/usersRepository';
import { publishMyProfile } from './myProfile';

/** Like the cover, shown once the back end confirms. */
export const updateProfileImage = (picture: PickedImage) =>
  update('profileImage', repository.updateProfileImage(picture));

export const updateProfileCover = (picture: PickedImage) =>
  update('coverImage', repository.updateProfileCover(picture));

function update<Failure>(which: 'profileImage' | 'coverImage', sending: Promise<Result<Failure, string>>) {
  const before = locate(UserStore).value.user[which];
  // After a lost response, only a new URL proves that the picture was saved.
  const sent = checkAfterLostResponse(sending, async () => {
    const now = successOrNull(await getMyProfile())?.user[which];
    return now !== undefined && now !== before ? success(now) : undefined;
  });
  return mapSuccess(sent, (address) => {
    const { user, ...profile } = locate(UserStore).value;
    publishMyProfile({ ...profile, user: { ...user, [which]: address } });
  });
}
