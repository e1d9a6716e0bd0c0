import { logChange } from '../../../../core/analytics/events';
import { Presenter } from '../../../../core/state/Presenter';
import { sectionAt } from './chatSections';

/** Which section of the chat tab is in front, by its page on the endless strip. */
export class ChatTabPresenter extends Presenter<{ readonly page: number }> {
  constructor() {
    super({ page: 0 });
  }

  readonly turnTo = (page: number) => {
    logChange('chat_feed_page', sectionAt(page));
    this.emitIfNotClosed({ page });
  };
}
