import { bearsName, blockedEitherWay, type Person } from '../../data/people.ts';
import type { Answers } from '../../graphql/answers.ts';
import type { Context } from '../../graphql/Context.ts';
import { type Cursor, pageOf } from '../../graphql/page.ts';
import { found } from '../../refusal.ts';

export interface Search {
  searchQuery: string;
  cursor: Cursor;
}

/** Searches people by name. Leaves out people whom the viewer has blocked, or who have blocked the viewer. */
export function pageOfPeople(
  { searchQuery, cursor }: Search,
  { data, viewerId }: Context,
  belongs: (person: Person) => boolean = () => true,
) {
  const fits = (person: Person) =>
    belongs(person) && bearsName(person, searchQuery) && !blockedEitherWay(data, viewerId, person.id);
  return pageOf(
    [...data.people.values()].sort((a, b) => a.username.localeCompare(b.username)),
    cursor,
    fits,
  );
}

export const searching: Answers = {
  queries: {
    usersConnection: (search: Search, context) => pageOfPeople(search, context),

    followersConnection({ userId, ...search }: Search & { userId: string }, context) {
      const { people, follows } = context.data;
      const { id } = found(people.get(userId), 'user');
      return pageOfPeople(search, context, (person) => follows.has(person.id, id));
    },
  },
};
