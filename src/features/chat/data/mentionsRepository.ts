import { failureOf } from '../../../core/failure';
import { runGraphQLQuery } from '../../../core/graphql/runGraphQL';
import { readInt, readMember, readObject, readText, type JsonObject } from '../../../core/json';
import { connectionFields, parseConnection, type Id } from '../../../core/paging';
import { mapFailure, mapSuccess } from '../../../core/result';
import type { MentionUser } from '../domain/mentions';

/** Those in the chat whose name begins with the text. */
export const searchChatMentions = (chatID: Id, searchQuery: string) =>
  mapSuccess(
    mapFailure(
      runGraphQLQuery(
        `query($searchQuery: String, $meta: NotifyMeta) {
          userMentionsConnection(searchQuery: $searchQuery, meta: $meta) {
            ${connectionFields('avatar name followersCount phoneNumber { label number } userType id')}
          }
        }`,
        (data) => parseConnection(readObject(data, 'userMentionsConnection'), parseMentionUser),
        { searchQuery, meta: { entityType: 'CHAT', chatID } },
      ),
      failureOf('SearchMentionUsersFailure'),
    ),
    ({ items }) => items,
  );

const parseMentionUser = (json: JsonObject): MentionUser => ({
  id: readText(json, 'id'),
  avatar: readText(json, 'avatar'),
  name: readText(json, 'name'),
  phoneNumber: readText(readObject(json, 'phoneNumber'), 'number'),
  userType: readMember(json, 'userType', ['OMBREL', 'CONTACT'], 'OMBREL'),
  followersCount: readInt(json, 'followersCount'),
});
