import { withFailureSheet } from '../../../../core/overlays/withFailureMessage';
import type { Id } from '../../../../core/paging';
import { DraftTexts } from '../../../../core/session/DraftTexts';
import { Presenter } from '../../../../core/state/Presenter';
import { locate } from '../../../../dependency_injection/locator';
import {
  addBlacklistedWords,
  replaceBlacklistedWord,
  savedWords,
  splitWords,
} from '../../domain/blacklistedWords';

export class BlacklistWordPresenter extends Presenter<{ readonly text: string }> {
  readonly #circleId: Id;
  readonly #word: string;
  readonly #close: () => void;
  readonly #draftKey: string;

  constructor(circleId: Id, word: string, close: () => void) {
    const draftKey = `blacklisted word "${word}" of the circle ${circleId}`;
    super({ text: locate(DraftTexts).get(draftKey) || word });
    this.#circleId = circleId;
    this.#word = word;
    this.#close = close;
    this.#draftKey = draftKey;
  }

  readonly setText = (text: string) => {
    locate(DraftTexts).save(this.#draftKey, text);
    this.emitIfNotClosed({ text });
  };

  readonly submit = async () => {
    if (!(await this.waitUntilOnline())) return;
    const words = splitWords(this.viewModel.text);
    const request =
      this.#word === ''
        ? addBlacklistedWords(this.#circleId, words)
        : replaceBlacklistedWord(this.#circleId, this.#word, words);
    if ('failure' in (await withFailureSheet(request))) return;
    locate(DraftTexts).save(this.#draftKey, '');
    savedWords.report();
    this.#close();
  };

  readonly cancel = () => {
    locate(DraftTexts).save(this.#draftKey, '');
    this.#close();
  };
}
