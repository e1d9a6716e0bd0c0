import { failureOf } from '../../../core/failure';
import { runGraphQLQuery } from '../../../core/graphql/runGraphQL';
import { runSuccessRequest } from '../../../core/graphql/runSuccessRequest';
import { readBool, readObject } from '../../../core/json';
import { mapFailure } from '../../../core/result';
import type { ProfileInfo } from '../domain/updateProfileInfoAndPublish';

/** Whether nobody has this user name yet. */
export const checkUsername = (username: string) =>
  mapFailure(
    runGraphQLQuery(
      `query checkUsername($username: String!) { checkUsername(username: $username) { available } }`,
      (data) => readBool(readObject(data, 'checkUsername'), 'available'),
      { username },
    ),
    failureOf('CheckUsernameAvailabilityFailure'),
  );

/** What is left out stays as it is. */
export const updateProfileInfo = (info: ProfileInfo) =>
  runSuccessRequest(
    'EditProfileFailure',
    `mutation updateProfileInfo($info: UpdateProfileInfoInput!) {
      updateProfileInfo(profile: { info: $info }) { success }
    }`,
    { info },
  );
