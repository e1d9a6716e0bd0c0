import { locate } from '../../dependency_injection/locator';
import { isEqual } from '../equality';
import type { Id } from '../paging';
import type { OptimisticStore } from '../state/OptimisticStore';
import type { Person } from './person';
import { UserStore } from './UserStore';

interface AuthoredItem {
  readonly id: Id;
  readonly author: Person;
}

/** Updates the signed-in user's name and picture in everything they wrote. Returns an unsubscribe function. */
export const syncOwnAuthorData = <Item extends AuthoredItem>(store: OptimisticStore<Item>) =>
  locate(UserStore).subscribe(({ user: { id, username, profileImage, isVerified } }) => {
    const author: Person = { id, username, profileImage, isVerified };
    for (const item of store.all())
      if (item.author.id === id && !isEqual(item.author, author))
        store.confirm(item.id, 'author', (current) => ({ ...current, author }));
  });
