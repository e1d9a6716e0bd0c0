import { withFailureSheet } from '../../../../core/overlays/withFailureMessage';
import type { Id } from '../../../../core/paging';
import { SearchedList } from '../../../../core/lists/SearchedList';
import { Presenter } from '../../../../core/state/Presenter';
import type { DirectorCandidate } from '../../domain/election';
import { searchCandidates } from '../../domain/searchCandidates';
import { voteForDirector } from '../../domain/voteForDirector';

export class DirectorVotePresenter extends Presenter<{ readonly selectedId: Id | undefined }> {
  readonly #circleId: Id;
  readonly candidates: SearchedList<DirectorCandidate, unknown> = new SearchedList((text, cursor) =>
    withFailureSheet(searchCandidates(this.#circleId, text, cursor, this.candidates.state.value.list.items)),
  );

  constructor(circleId: Id) {
    super({ selectedId: undefined });
    this.#circleId = circleId;
  }

  /** A second tap clears the selection. */
  readonly toggleCandidate = (userId: Id) =>
    this.emitIfNotClosed({ selectedId: this.viewModel.selectedId === userId ? undefined : userId });

  readonly voteForSelected = async () => {
    const { selectedId } = this.viewModel;
    if (selectedId === undefined) return;
    const result = await withFailureSheet(voteForDirector(this.#circleId, selectedId));
    if ('failure' in result) return;
    // Keep another candidate that was selected while the request was in flight.
    if (this.viewModel.selectedId === selectedId) this.emitIfNotClosed({ selectedId: undefined });
    await this.candidates.reload();
  };
}
