import { runGraphQLQuery } from '../../../core/graphql/runGraphQL';
import { runSuccessRequest } from '../../../core/graphql/runSuccessRequest';
import { readObject, readText } from '../../../core/json';

export const linkRobloxAccountSimplified = (username: string) =>
  runSuccessRequest(
    'LinkRobloxUsernameFailure',
    `mutation linkRobloxAccountSimplified($request: LinkRobloxAccountSimplifiedInput!) {
      linkRobloxAccountSimplified(request: $request) { success }
    }`,
    { request: { username } },
  );

/** Empty while none is linked. */
export const getRobloxUsername = () =>
  runGraphQLQuery('query getLinkedAccounts { getLinkedAccounts { roblox { name } } }', (data) =>
    readText(readObject(readObject(data, 'getLinkedAccounts'), 'roblox'), 'name'),
  );
