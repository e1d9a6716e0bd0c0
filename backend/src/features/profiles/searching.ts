import { bearsName, blockedEitherWay, type Person } from '../../data/people.ts';
import type { Answers } from '../../graphql/answers.ts';
import type { Context } from '../../graphql/Context.ts';
import { type Cursor, pageOf } from '../../graphql/page.ts';
import { found } from '../../refusal.ts';

interface Search {
  searchQuery: string;
  cursor: Cursor;
}

function pageOfPeople(
  { searchQuery, cursor }: Search,
  { data, viewerId }: Context,
  belongs: (person: Person) => boolean = () => true,
) {
  const fits = (person: Person) =>
    belongs(person) && bearsName(person, searchQuery) && !blockedEitherWay(data, viewerId, person.id);
  // Whoever has left or renamed themselves since still marks the end of a page for the next one.
  const listed = [...data.people.values()].filter((person) => fits(person) || person.id === cursor.id);
  return pageOf(
    listed.sort((a, b) => a.username.localeCompare(b.username)),
    cursor,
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
