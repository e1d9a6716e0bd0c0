import { showLocalFileWhileLoading } from 'ombrel_ui_components/src/images/localFiles';
import type { PickedImage } from '../../../core/files/PickedFile';
import { checkAfterLostResponse } from '../../../core/graphql/lostResponses';
import { mapSuccess, success, successOrNull, type Result } from '../../../core/result';
import { UserStore } from '../../../core/session/UserStore';
import { locate } from '../../../dependency_injection/locator';
import * as repository from '../data/myProfileRepository';
import { getMyProfile } from '../data/usersRepository';
import { publishMyProfile } from './myProfile';

/** Uploads the signed-in user's new picture. Views show it once the back end confirms, as with a new cover. */
export const updateProfileImage = (picture: PickedImage) =>
  update('profileImage', picture, repository.updateProfileImage(picture));

export const updateProfileCover = (picture: PickedImage) =>
  update('coverImage', picture, repository.updateProfileCover(picture));

function update<Failure>(
  field: 'profileImage' | 'coverImage',
  picture: PickedImage,
  request: Promise<Result<Failure, string>>,
) {
  const previousUrl = locate(UserStore).value.user[field];
  // After a lost response, only a new URL proves that the picture was saved.
  const result = checkAfterLostResponse(request, async () => {
    const currentUrl = successOrNull(await getMyProfile())?.user[field];
    return currentUrl !== undefined && currentUrl !== previousUrl ? success(currentUrl) : undefined;
  });
  return mapSuccess(result, (url) => {
    showLocalFileWhileLoading(url, picture.uri);
    const { user, ...profile } = locate(UserStore).value;
    publishMyProfile({ ...profile, user: { ...user, [field]: url } });
  });
}
