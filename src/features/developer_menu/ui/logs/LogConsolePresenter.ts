import { shareFile } from '../../../../core/device/shareFile';
import { forgetErrors, logError, recentErrors } from '../../../../core/logging/logger';
import { showFailureSheet } from '../../../../core/overlays/overlays';
import { Presenter } from '../../../../core/state/Presenter';
import { linesOf } from '../../domain/logLines';

interface LoggedEvent {
  readonly lines: string;
  readonly isError: boolean;
}

interface ViewModel {
  /** Oldest first. What is logged while they show comes with the next refresh. */
  readonly events: readonly LoggedEvent[];
}

const read = () =>
  recentErrors().map((record) => ({
    lines: linesOf(record).join('\n'),
    isError: record.error !== undefined,
  }));

export class LogConsolePresenter extends Presenter<ViewModel> {
  constructor() {
    super({ events: read() });
  }

  readonly refresh = () => this.emitIfNotClosed({ events: read() });

  readonly clear = () => {
    forgetErrors();
    this.refresh();
  };

  readonly share = async () => {
    try {
      await shareFile('logsFile.txt', this.viewModel.events.map(({ lines }) => lines).join('\n'));
    } catch (error) {
      logError(error, 'sending the log');
      void showFailureSheet();
    }
  };
}
