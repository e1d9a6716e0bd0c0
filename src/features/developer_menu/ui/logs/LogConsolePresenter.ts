import { shareFile } from '../../../../core/device/shareFile';
import { clearErrors, logError, recentErrors } from '../../../../core/logging/logger';
import { showFailureSheet } from '../../../../core/overlays/overlays';
import { Presenter } from '../../../../core/state/Presenter';
import { formatLogRecord } from '../../domain/logLines';

interface ViewModel {
  /** The text of each error, oldest first. New errors appear with the next refresh. */
  readonly events: readonly string[];
}

const readErrors = () => recentErrors().map((record) => formatLogRecord(record).join('\n'));

export class LogConsolePresenter extends Presenter<ViewModel> {
  constructor() {
    super({ events: readErrors() });
  }

  readonly refresh = () => this.emitIfNotClosed({ events: readErrors() });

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
