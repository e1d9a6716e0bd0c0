/*
 * Answers the search for people to mention and describes each hit as a UserMention. The candidates
 * are the participants of the given chat, or without a chat the people whom the viewer follows.
 * The resolver pages whole Person records, from which the type resolvers then derive the shown
 * fields.
 */
import type { Person } from '../../data/people.ts';
import type { Resolvers } from '../../graphql/resolvers.ts';
import { pageOf } from '../../graphql/page.ts';
import { getReadableChat } from './chats.ts';

interface MentionsQuery {
  searchQuery?: string | null;
  meta?: { entityType?: 'CHAT' | 'POST' | null; chatID?: string | null } | null;
}

/** Suggests people to mention with "@". */
export const mentions: Resolvers = {
  queries: {
    userMentionsConnection({ searchQuery, meta }: MentionsQuery, context) {
      const { data, viewerId } = context;
      // Without a search query the prefix is empty, which every username starts with, so all
      // candidates are suggested.
      const prefix = searchQuery?.toLowerCase() ?? '';
      const ids = meta?.chatID
        ? getReadableChat(context, meta.chatID).participants.keys()
        : data.follows.getOutgoing(viewerId);
      // Ids without a person drop out here, because flatMap flattens the empty array to nothing.
      const matchingPeople = [...ids]
        .flatMap((id) => data.people.get(id) ?? [])
        .filter(({ id, username }) => id !== viewerId && username.toLowerCase().startsWith(prefix));
      return pageOf(matchingPeople);
    },
  },

  types: {
    UserMention: {
      avatar: ({ profileImage }: Person, _, { absoluteUrl }) => absoluteUrl(profileImage),
      name: ({ username }: Person) => username,
      followersCount: ({ id }: Person, _, { data }) => data.follows.countIncoming(id),
      userType: () => 'OMBREL',
    },
  },
};
