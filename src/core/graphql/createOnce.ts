import type { OperationFailure } from '../failure';
import type { Id } from '../paging';
import { success, successOrNull, type Result } from '../result';
import { DraftTexts } from '../session/DraftTexts';
import { locate } from '../../dependency_injection/locator';
import { isOutcomeUnknown } from './GraphQLFailure';
import { checkAfterLostResponse } from './lostResponses';

interface Creation<Failure> {
  /** A storage key, the same for every attempt to create this item. */
  readonly storageKey: string;
  readonly create: () => Promise<Result<Failure, Id>>;
  /** Loads the ids of the newest items in the list to which this one is added, newest first. */
  readonly loadNewest: (count: number) => Promise<Result<Failure, readonly Id[]>>;
  /** The response of `loadNewest(remembered)`, if it was requested in advance. */
  readonly newestBefore?: Promise<Result<Failure, readonly Id[]>>;
  /** Returns true if a loaded item has the content of the new one. */
  readonly isSame: (id: Id) => boolean;
}

/** More items than are added to the list between two attempts. */
const newest = 40;
const nothing = 'nothing';

/** How many ids are stored before the first attempt. Several, because the newest item may be deleted in the meantime. */
export const remembered = 5;

/**
 * Creates an item only once, even if responses are lost and the back end doesn't know request ids. Stores the ids of the
 * newest items before the first attempt, also across app restarts: only a newer item can be the one that was created.
 */
export async function createOnce<Failure extends OperationFailure>({
  storageKey,
  create,
  loadNewest,
  newestBefore,
  isSame,
}: Creation<Failure>): Promise<Result<Failure, Id>> {
  const storage = locate(DraftTexts);
  const find = async () => {
    const loaded = await loadNewest(newest);
    if ('failure' in loaded) return loaded;
    const known = storage.get(storageKey).split(' ');
    const before = loaded.value.findIndex((id) => known.includes(id));
    const since = before < 0 ? loaded.value : loaded.value.slice(0, before);
    return success(since.find(isSame));
  };
  /** The outcome is known, so the next attempt creates another item. */
  const end = (answer: Result<Failure, Id>) => {
    storage.save(storageKey, '');
    return answer;
  };
  if (storage.get(storageKey)) {
    const found = await find();
    if ('failure' in found) return found;
    if (found.value) return end(success(found.value));
  } else {
    let last = await newestBefore;
    if (!last || 'failure' in last) last = await loadNewest(remembered);
    if ('failure' in last && isOutcomeUnknown(last.failure)) return last;
    storage.save(storageKey, successOrNull(last)?.join(' ') || nothing);
  }
  const answer = await checkAfterLostResponse(create(), async () => {
    const id = successOrNull(await find());
    return id ? success(id) : undefined;
  });
  return 'failure' in answer && isOutcomeUnknown(answer.failure) ? answer : end(answer);
}
