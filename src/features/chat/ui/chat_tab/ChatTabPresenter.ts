import { logChange } from '../../../../core/analytics/events';
import { Presenter } from '../../../../core/state/Presenter';
import { sectionAt } from './chatSections';

/** Holds the selected page of the chat tab. For its section see `sectionAt`. */
export class ChatTabPresenter extends Presenter<{ readonly page: number }> {
  constructor() {
    super({ page: 0 });
  }

  readonly goToPage = (page: number) => {
    logChange('chat_feed_page', sectionAt(page));
    this.emitIfNotClosed({ page });
  };
}
