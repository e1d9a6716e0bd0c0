import { logTap } from '../../../../core/analytics/events';
import { closeSheets } from '../../../../core/overlays/overlays';
import { withFailureToast } from '../../../../core/overlays/withFailureMessage';
import type { Id } from '../../../../core/paging';
import { Presenter } from '../../../../core/state/Presenter';
import { locate } from '../../../../dependency_injection/locator';
import { openReport } from '../../../reports/domain/openReport';
import { setChatMuted } from '../../domain/chatSettings';
import { ChatStore } from '../../domain/ChatStore';

/** The common settings of direct and circle chats. */
export abstract class ChatSheetPresenter<ViewModel extends object> extends Presenter<ViewModel> {
  protected readonly chatId: Id;

  constructor(chatId: Id, initialViewModel: ViewModel) {
    super(initialViewModel);
    this.chatId = chatId;
  }

  readonly report = async () => {
    logTap('chat_settings_report_button');
    await closeSheets();
    void openReport({ entityType: 'CHAT', entityId: this.chatId });
  };

  readonly toggleMute = () => {
    const isMuted = locate(ChatStore).get(this.chatId)?.isMuted ?? false;
    logTap(isMuted ? 'chat_settings_unmute_button' : 'chat_settings_mute_button');
    void withFailureToast(setChatMuted(this.chatId, !isMuted));
  };
}
