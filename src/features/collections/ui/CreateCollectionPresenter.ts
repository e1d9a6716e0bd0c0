import { makeDisplayableFailure } from '../../../core/displayableFailure';
import { onItsWay } from '../../../core/graphql/sendOnce';
import { tellBySheet } from '../../../core/overlays/tellFailure';
import type { Result } from '../../../core/result';
import { FormPresenter } from '../../../core/state/FormPresenter';
import { strings } from '../../../localization/strings';
import { createCollection } from '../domain/changeCollections';
import type { Collection } from '../domain/collection';

const place = 'new collection';

export class CreateCollectionPresenter extends FormPresenter<{ readonly title?: string }> {
  readonly #close: (made?: Collection) => void;

  constructor(close: (made?: Collection) => void) {
    super(place);
    this.#close = close;
  }

  readonly changeTitle = (title: string) => this.change({ title });

  /** What isn't allowed is for the back end to say, which keeps the name for another try. */
  readonly create = async () => {
    if (!(await this.isWantedOnline())) return;
    const { changes, isSaving } = this.viewModel;
    // That of an earlier sheet, which closes this one too.
    if (isSaving) {
      await onItsWay(place);
      return;
    }
    const { title = '' } = changes;
    const answer = await this.saveOnce(() =>
      tellBySheet(createCollection(title), () =>
        makeDisplayableFailure(title.trim() ? undefined : strings().collectionNeedsName),
      ),
    );
    if (answer && 'value' in answer) this.#close(answer.value);
  };

  readonly cancel = () => {
    this.forget();
    this.#close();
  };

  /** Whoever has left the sheet meanwhile and come back is done as soon as their collection stands. */
  protected override async waitForEarlierSave(save?: Promise<Result<unknown, unknown>>) {
    const made = (await super.waitForEarlierSave(save)) as Collection | undefined;
    if (made && !this.isClosed) this.#close(made);
    return made;
  }
}
