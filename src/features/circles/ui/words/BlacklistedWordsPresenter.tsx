import { confirmAndRun } from '../../../../core/overlays/askToConfirm';
import { openSheet } from '../../../../core/overlays/overlays';
import { withFailureSheet } from '../../../../core/overlays/withFailureMessage';
import type { Id } from '../../../../core/paging';
import { SearchedList } from '../../../../core/lists/SearchedList';
import { Presenter } from '../../../../core/state/Presenter';
import { strings } from '../../../../localization/strings';
import { getBlacklistedWords, removeBlacklistedWord, savedWords } from '../../domain/blacklistedWords';
import { BlacklistWordSheet } from './BlacklistWordSheet';

export class BlacklistedWordsPresenter extends Presenter<object> {
  readonly #circleId: Id;
  readonly words = new SearchedList((search, cursor) =>
    withFailureSheet(getBlacklistedWords(this.#circleId, search, cursor)),
  );

  constructor(circleId: Id) {
    super({});
    this.#circleId = circleId;
  }

  override start() {
    this.onClose(savedWords.subscribe(() => void this.words.refresh()));
  }

  /** Opens a sheet to replace the word, or with "" to add new ones. */
  readonly edit = (word: string) =>
    void openSheet<void>((close) => (
      <BlacklistWordSheet circleId={this.#circleId} word={word} onClose={() => close()} />
    ));

  readonly delete = async (word: string) => {
    const { deleteWord, deleteWordConfirm } = strings();
    const act = () => removeBlacklistedWord(this.#circleId, word);
    if (await confirmAndRun({ confirmLabel: deleteWord, text: deleteWordConfirm, act }))
      this.words.changeItems((words) => words.filter((other) => other !== word));
  };
}
