import type { OperationFailure } from '../failure';
import { StoredFields } from '../files/StoredFields';
import type { Id } from '../paging';
import { success, successOrNull, type Result } from '../result';
import { isOutcomeUnknown } from './GraphQLFailure';
import { checkAfterLostResponse } from './lostResponses';

interface ListedItem {
  readonly id: Id;
  readonly createdAt: string;
}

interface Creation<Failure, Item extends ListedItem> {
  /** The same for every attempt to create this item. "recent" marks data that isn't a draft: see `DraftTexts`. */
  readonly storageKey: `recent ${string}`;
  readonly create: () => Promise<Result<Failure, Id>>;
  /** Loads the newest items of the list to which this one is added, newest first. */
  readonly loadNewest: (count: number) => Promise<Result<Failure, readonly Item[]>>;
  /** The response of `loadNewest(knownCount)`, if it was requested in advance. */
  readonly newestBefore?: Promise<Result<Failure, readonly Item[]>>;
  /** Returns true if a loaded item has the content of the new one. */
  readonly isSame: (item: Item) => boolean;
}

/** An attempt to create the item whose outcome is unknown. */
interface Attempt {
  /** The newest items before the attempt. Only a newer item can be the one that was created. */
  readonly knownIds?: readonly Id[];
  /** The latest time at which the back end can have created the item, in milliseconds since 1970. */
  readonly endsAt?: number;
}

/** How many items to remember before an attempt. Several, because the newest one may be deleted in the meantime. */
export const knownCount = 5;
/** How many items to search for the new one. More than are added to the list during an attempt. */
const searchedCount = 40;

const minute = 60_000;
/** The longest time that an attempt usually takes, with a large file on a slow connection. */
const longestAttempt = 60 * minute;
/** The longest time for which a back end usually continues to process a request after the connection broke. */
const longestProcessing = minute;

/**
 * Creates an item only once, even if responses are lost and the back end doesn't know request ids: after a lost response,
 * looks for the item in the list. If that fails too, the next attempt looks for it first, even after an app restart.
 */
export async function createOnce<Failure extends OperationFailure, Item extends ListedItem>({
  storageKey,
  create,
  loadNewest,
  newestBefore,
  isSame,
}: Creation<Failure, Item>): Promise<Result<Failure, Id>> {
  const storage = new StoredFields<Attempt>(storageKey);
  /** Finds the item that the stored attempt created. */
  const findCreated = (newest: Result<Failure, readonly Item[]>) => {
    const { knownIds, endsAt = 0 } = storage.read();
    if ('failure' in newest || !knownIds) return undefined;
    const firstKnownIndex = newest.value.findIndex(({ id }) => knownIds.includes(id));
    const addedItems = firstKnownIndex < 0 ? newest.value : newest.value.slice(0, firstKnownIndex);
    // An item created after `endsAt` comes from elsewhere, such as another device. It can still look the same, because
    // pictures can't be compared. Until `endsAt`, ignore the times: the device's clock may be wrong.
    const isLater = ({ createdAt }: Item) => Date.now() > endsAt && Date.parse(createdAt) > endsAt;
    const created = addedItems.find((item) => isSame(item) && !isLater(item));
    return created && success(created.id);
  };

  const isRetry = storage.read().knownIds !== undefined;
  let newest = isRetry ? undefined : await newestBefore;
  if (!newest || 'failure' in newest) newest = await loadNewest(isRetry ? searchedCount : knownCount);
  // Without the list, a retry could create a duplicate.
  if ('failure' in newest && (isRetry || isOutcomeUnknown(newest.failure))) return newest;
  let result: Result<Failure, Id> | undefined = findCreated(newest);
  if (!result) {
    const knownIds = successOrNull(newest)?.map(({ id }) => id);
    const saveAttempt = (duration: number) => storage.save({ knownIds, endsAt: Date.now() + duration });
    saveAttempt(longestAttempt);
    result = await checkAfterLostResponse(create(), async () => {
      saveAttempt(longestProcessing);
      return findCreated(await loadNewest(searchedCount));
    });
  }
  if ('value' in result || !isOutcomeUnknown(result.failure)) storage.save({});
  return result;
}
