import type { Person } from '../../data/people.ts';
import type { Answers } from '../../graphql/answers.ts';
import { pageOf } from '../../graphql/page.ts';
import { chatFor } from './chats.ts';

interface Search {
  searchQuery?: string | null;
  meta?: { entityType?: 'CHAT' | 'POST' | null; chatID?: string | null } | null;
}

/** Suggests people to mention with "@". */
export const mentions: Answers = {
  queries: {
    userMentionsConnection({ searchQuery, meta }: Search, context) {
      const { data, viewerId } = context;
      const wanted = searchQuery?.toLowerCase() ?? '';
      const ids = meta?.chatID
        ? chatFor(context, meta.chatID).participants.keys()
        : data.follows.of(viewerId);
      const found = [...ids]
        .flatMap((id) => data.people.get(id) ?? [])
        .filter(({ id, username }) => id !== viewerId && username.toLowerCase().startsWith(wanted));
      return pageOf(found);
    },
  },

  types: {
    UserMention: {
      avatar: ({ profileImage }: Person, _, { address }) => address(profileImage),
      name: ({ username }: Person) => username,
      followersCount: ({ id }: Person, _, { data }) => data.follows.countTowards(id),
      userType: () => 'OMBREL',
    },
  },
};
