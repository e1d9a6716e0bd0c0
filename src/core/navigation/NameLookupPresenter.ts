import type { OperationFailure } from '../failure';
import { problemOf, type Problem } from '../graphql/problemOf';
import type { Id } from '../paging';
import type { Result } from '../result';
import { Presenter } from '../state/Presenter';

/** Looks up the id. If nothing has that name, some back ends return an empty id, and others an error. */
export type FindId = () => Promise<Result<OperationFailure, Id>>;

export class NameLookupPresenter extends Presenter<{ problem: Problem | undefined }> {
  readonly #find: FindId;
  readonly #onFound: (id: Id) => void;

  constructor(find: FindId, onFound: (id: Id) => void) {
    super({ problem: undefined });
    this.#find = find;
    this.#onFound = onFound;
  }

  override start() {
    void this.load();
  }

  readonly load = async () => {
    this.emitIfNotClosed({ problem: undefined });
    const found = await this.#find();
    if (this.isClosed) return;
    if ('value' in found && found.value) return this.#onFound(found.value);
    const isGone = 'value' in found || problemOf(found.failure) === 'gone';
    this.emitIfNotClosed({ problem: isGone ? 'gone' : 'notLoaded' });
  };
}
