import { makeDisplayableFailure } from '../../../core/displayableFailure';
import { getRequestInFlight } from '../../../core/graphql/deduplicateInFlight';
import { withFailureSheet } from '../../../core/overlays/withFailureMessage';
import type { Result } from '../../../core/result';
import { FormPresenter } from '../../../core/state/FormPresenter';
import { strings } from '../../../localization/strings';
import { createCollection } from '../domain/changeCollections';
import type { Collection } from '../domain/collection';

const draftKey = 'new collection';

export class CreateCollectionPresenter extends FormPresenter<{ readonly title?: string }> {
  readonly #close: (collection?: Collection) => void;

  constructor(close: (collection?: Collection) => void) {
    super(draftKey);
    this.#close = close;
  }

  readonly changeTitle = (title: string) => this.change({ title });

  /** Creates the collection. If the back end rejects its name, the name stays in the field for another try. */
  readonly create = async () => {
    if (!(await this.waitUntilOnline())) return;
    const { changes, isSaving } = this.viewModel;
    // A request is already in flight, maybe from an earlier sheet. Its response closes this sheet too.
    if (isSaving) {
      await getRequestInFlight(draftKey);
      return;
    }
    const { title = '' } = changes;
    const result = await this.saveOnce(() =>
      withFailureSheet(createCollection(title), () =>
        makeDisplayableFailure(title.trim() ? undefined : strings().collectionNeedsName),
      ),
    );
    if (result && 'value' in result) this.#close(result.value);
  };

  readonly cancel = () => {
    this.forget();
    this.#close();
  };

  /** The user may have closed and reopened the sheet during the request. Closes the new sheet once the collection exists. */
  protected override async waitForEarlierSave(save?: Promise<Result<unknown, unknown>>) {
    const collection = (await super.waitForEarlierSave(save)) as Collection | undefined;
    if (collection && !this.isClosed) this.#close(collection);
    return collection;
  }
}
