import { untilOnline } from '../../../core/connectivity/backOnline';
import { makeDisplayableFailure } from '../../../core/displayableFailure';
import { tellBySheet } from '../../../core/overlays/tellFailure';
import { KeptTexts } from '../../../core/session/KeptTexts';
import { Presenter } from '../../../core/state/Presenter';
import { locate } from '../../../dependency_injection/locator';
import { strings } from '../../../localization/strings';
import { createCollection } from '../domain/changeCollections';
import type { Collection } from '../domain/collection';

const place = 'name of a new collection';

export class CreateCollectionPresenter extends Presenter<{ readonly title: string }> {
  readonly #close: (made?: Collection) => void;

  constructor(close: (made?: Collection) => void) {
    super({ title: locate(KeptTexts).at(place) });
    this.#close = close;
  }

  readonly changeTitle = (title: string) => {
    locate(KeptTexts).keep(place, title);
    this.emitIfNotClosed({ title });
  };

  /** What isn't allowed is for the back end to say, which keeps the name for another try. */
  readonly create = async () => {
    await untilOnline();
    // Nothing had been sent yet, and whoever cancels means it.
    if (this.isClosed) return;
    const { title } = this.viewModel;
    const answer = await tellBySheet(createCollection(title), () =>
      makeDisplayableFailure(title.trim() ? undefined : strings().collectionNeedsName),
    );
    if ('failure' in answer) return;
    locate(KeptTexts).keep(place, '');
    this.#close(answer.value);
  };

  readonly cancel = () => {
    locate(KeptTexts).keep(place, '');
    this.#close();
  };
}
