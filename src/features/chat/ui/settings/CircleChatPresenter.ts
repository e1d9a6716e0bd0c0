import { logTap } from '../../../../core/analytics/events';
import { closeSheets } from '../../../../core/overlays/overlays';
import { shareOrCopy } from '../../../../core/overlays/shareOrCopy';
import { withFailureToast } from '../../../../core/overlays/withFailureMessage';
import type { Id } from '../../../../core/paging';
import { locate } from '../../../../dependency_injection/locator';
import { CircleStore } from '../../../circles/domain/CircleStore';
import { displayableJoinFailure } from '../../../circles/domain/displayableJoinFailure';
import { joinCircle } from '../../../circles/domain/joinCircle';
import { openCircleDetails } from '../../../circles/domain/openCircleDetails';
import { askToLeaveCircle } from '../../../circles/ui/shared/askToLeaveCircle';
import { loadChatSettings } from '../../domain/chatSettings';
import { ChatSheetPresenter } from './ChatSheetPresenter';

/** The actions on the settings sheet of a circle's chat. */
export class CircleChatPresenter extends ChatSheetPresenter<object> {
  readonly #circleId: Id;
  readonly #close: (result?: 'didLeftCircle') => void;

  constructor(chatId: Id, circleId: Id, close: (result?: 'didLeftCircle') => void) {
    super(chatId, {});
    this.#circleId = circleId;
    this.#close = close;
  }

  override start() {
    // Only members have chat settings.
    if (locate(CircleStore).get(this.#circleId)?.iJoined) void loadChatSettings(this.chatId);
  }

  readonly openCircle = () => {
    logTap('chat_settings_circle_tap');
    void openCircleDetails(this.#circleId);
  };

  readonly share = async () => {
    logTap('chat_settings_share_button');
    await closeSheets();
    await shareOrCopy(locate(CircleStore).get(this.#circleId)?.shareLink ?? '');
  };

  readonly join = () => {
    logTap('chat_settings_join_button');
    void withFailureToast(joinCircle(this.#circleId), displayableJoinFailure);
  };

  readonly leave = async () => {
    logTap('chat_settings_leave_button');
    if (await askToLeaveCircle(this.#circleId)) this.#close('didLeftCircle');
  };

  readonly closeSheet = () => {
    logTap('chat_settings_close_button');
    this.#close();
  };
}
