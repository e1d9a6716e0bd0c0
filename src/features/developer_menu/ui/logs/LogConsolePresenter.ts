import { shareFile } from '../../../../core/device/shareFile';
import { clearErrors, logError, recentErrors } from '../../../../core/logging/logger';
import { showFailureSheet } from '../../../../core/overlays/overlays';
import { Presenter } from '../../../../core/state/Presenter';
import { linesOf } from '../../domain/logLines';

interface ViewModel {
  /** The text of each error, oldest first. New errors appear with the next refresh. */
  readonly events: readonly string[];
}

const read = () => recentErrors().map((record) => linesOf(record).join('\n'));

export class LogConsolePresenter extends Presenter<ViewModel> {
  constructor() {
    super({ events: read() });
  }

  readonly refresh = () => this.emitIfNotClosed({ events: read() });

  readonly clear = () => {
    clearErrors();
    this.refresh();
  };

  readonly share = async () => {
    try {
      await shareFile('logsFile.txt', this.viewModel.events.join('\n'));
    } catch (error) {
      logError(error, 'sending the log');
      void showFailureSheet();
    }
  };
}
