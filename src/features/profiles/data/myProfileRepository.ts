import { failureOf } from '../../../core/failure';
import type { PickedImage } from '../../../core/files/PickedFile';
import { Upload } from '../../../core/graphql/prepareVariables';
import { runGraphQLQuery, runGraphQLRequest } from '../../../core/graphql/runGraphQL';
import { runVoidMutation } from '../../../core/graphql/runVoidMutation';
import { readBool, readObject, readText } from '../../../core/json';
import { mapFailure } from '../../../core/result';

/** Returns true if the username is free. */
export const checkUsername = (username: string) =>
  mapFailure(
    runGraphQLQuery(
      `query checkUsername($username: String!) { checkUsername(username: $username) { available } }`,
      (data) => readBool(readObject(data, 'checkUsername'), 'available'),
      { username },
    ),
    failureOf('CheckUsernameAvailabilityFailure'),
  );

/** Omitted fields stay unchanged. */
export interface ProfileFieldChanges {
  readonly username?: string;
  readonly name?: string;
  readonly bio?: string;
  readonly age?: number;
}

export const updateProfileInfo = (info: ProfileFieldChanges) =>
  runVoidMutation(
    'EditProfileFailure',
    `mutation updateProfileInfo($username: String, $name: String, $bio: String, $age: Int) {
      updateProfileInfo(profile: { info: { username: $username, name: $name, bio: $bio, age: $age } }) { success }
    }`,
    { ...info },
  );

/** Returns the new picture's URL. */
export const updateProfileImage = (picture: PickedImage) =>
  mapFailure(
    runGraphQLRequest(
      'mutation updateProfileImage($image: UserProfileImageInput!) { updateProfileImage(image: $image) }',
      (data) => readText(data, 'updateProfileImage'),
      { image: { profileImage: new Upload(picture) } },
    ),
    failureOf('UpdateProfileImageFailure'),
  );

/** Returns the new picture's URL. */
export const updateProfileCover = (picture: PickedImage) =>
  mapFailure(
    runGraphQLRequest(
      'mutation updateCoverImage($image: UserCoverImageInput!) { updateCoverImage(image: $image) }',
      (data) => readText(data, 'updateCoverImage'),
      { image: { coverImage: new Upload(picture) } },
    ),
    failureOf('UpdateProfileCoverFailure'),
  );
