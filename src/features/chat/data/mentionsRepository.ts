import { failureOf } from '../../../core/failure';
import { runGraphQLQuery } from '../../../core/graphql/runGraphQL';
import { readInt, readEnum, readObject, readText, type JsonObject } from '../../../core/json';
import { parseConnection } from '../../../core/paging';
import { mapFailure, mapSuccess } from '../../../core/result';
import type { MentionScope, MentionUser } from '../domain/mentions';

/** Finds users whose name starts with the text. */
export const searchMentions = (meta: MentionScope, searchQuery: string) =>
  mapSuccess(
    mapFailure(
      runGraphQLQuery(
        `query($searchQuery: String, $meta: NotifyMeta) {
          userMentionsConnection(searchQuery: $searchQuery, meta: $meta) {
            edges { node { avatar name followersCount phoneNumber { label number } userType id } }
          }
        }`,
        (data) => parseConnection(readObject(data, 'userMentionsConnection'), parseMentionUser),
        { searchQuery, meta },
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
  userType: readEnum(json, 'userType', ['OMBREL', 'CONTACT'], 'OMBREL'),
  followersCount: readInt(json, 'followersCount'),
});
