import { doubleTapGuardTime } from 'ombrel_ui_components/src/gestures/doubleTapGuardTime';
import { logTap } from '../../../../core/analytics/events';
import { isEqual } from '../../../../core/equality';
import type { OperationFailure } from '../../../../core/failure';
import { frontPageKey, replacePage } from '../../../../core/navigation/navigation';
import { withFailureSheet, withFailureToast } from '../../../../core/overlays/withFailureMessage';
import type { Id } from '../../../../core/paging';
import type { Result } from '../../../../core/result';
import type { Person } from '../../../../core/session/person';
import { SearchedList } from '../../../../core/lists/SearchedList';
import type { ObservableStore } from '../../../../core/state/ObservableStore';
import { Presenter } from '../../../../core/state/Presenter';
import { locate } from '../../../../dependency_injection/locator';
import { searchOthers } from '../../../profiles/domain/searchUsers';
import { removeSentInput, type ChatMessageDraft } from '../../domain/chatMessage';
import { PersonalChats } from '../../domain/chat_lists/PersonalChats';
import { renameChat } from '../../domain/chatSettings';
import { ChatStore } from '../../domain/ChatStore';
import { createGroupChat } from '../../domain/createGroupChat';
import { createSingleChat } from '../../domain/createSingleChat';
import { displayableSendFailure } from '../../domain/displayableChatFailure';
import { NewChatDraft } from '../../domain/NewChatDraft';
import { OpenedChats } from '../../domain/open_chat/OpenedChats';
import { AttachmentPanelState } from '../composer/AttachmentPanelState';

interface Touch {
  readonly pageX: number;
  readonly pageY: number;
  /** In milliseconds. */
  readonly timestamp: number;
}

/** Creates a chat with the selected users when the first message is sent. */
export class NewMessagePresenter extends Presenter<object> {
  readonly draft = locate(NewChatDraft);
  readonly userSearch = new SearchedList(searchOthers);
  readonly panel: AttachmentPanelState = new AttachmentPanelState(
    () => this.draft.message,
    (documents) => this.panel.attach(documents),
  );
  readonly #closePage: () => void;
  #lastTouch: Touch = { pageX: 0, pageY: 0, timestamp: -Infinity };
  /** The touch of the last selection. */
  #lastSelectionTouch = this.#lastTouch;

  constructor(closePage: () => void) {
    super({});
    this.#closePage = closePage;
  }

  override start() {
    void this.userSearch.loadNextPage();
    this.onClose(this.userSearch.cancelPendingSearch);
  }

  readonly toggle = (person: Person) => {
    const { people } = this.draft.chat.value;
    if (people.some(({ id }) => id === person.id)) return this.remove(person);
    this.#selectPeople([...people, person]);
    // Clear the search for the next user.
    this.userSearch.search('');
  };

  readonly remove = (person: Person) => {
    const { people } = this.draft.chat.value;
    this.#selectPeople(people.filter(({ id }) => id !== person.id));
  };

  /** Call this when a touch or click starts anywhere on the page. */
  readonly recordTouch = (touch: Touch) => {
    this.#lastTouch = touch;
  };

  /** Ignores the second tap of a double tap: it would undo the first or, if the list has moved, hit another user. */
  #selectPeople(people: readonly Person[]) {
    const [previousTouch, touch] = [this.#lastSelectionTouch, this.#lastTouch];
    this.#lastSelectionTouch = touch;
    // With the keyboard, users select without touching, so there is no new touch to compare.
    if (touch === previousTouch || !isDoubleTap(previousTouch, touch)) this.draft.change({ people });
  }

  readonly nameGroup = (groupName: string) => this.draft.change({ groupName });

  readonly send = async () => {
    const { chat, message, isCreating } = this.draft;
    const [draftAtTap, pageAtTap] = [message.value, frontPageKey()];
    if (!(await this.panel.picker.waitForAttachments(() => this.draft.requestId)) || isCreating.value) return;
    logTap('chat_send_button');
    this.panel.close();
    const { people } = chat.value;
    const firstMessage = { ...draftAtTap, attachments: message.value.attachments };
    isCreating.publish(true);
    const creation = await withFailureSheet(this.#createChat());
    isCreating.publish(false);
    if ('failure' in creation) return;
    const chatId = creation.value;
    const messages = locate(OpenedChats).messagesOf(chatId);
    // If the user has selected other people during the request, the draft is now for them.
    const isSameSelection = isEqual(chat.value.people, people);
    if (isSameSelection) {
      this.#renameGroupIfNeeded(chatId);
      moveRemainingDraft(messages.draft, removeSentInput(firstMessage, message.value));
      this.draft.clear();
    }
    // Send the message even if the page was closed during the request.
    const sending = withFailureSheet(messages.send(firstMessage), (failure) =>
      displayableSendFailure(failure, chatId, firstMessage),
    );
    if (isSameSelection && !this.isClosed) {
      if (frontPageKey() === pageAtTap) return replacePage('Chat', { chatId, isWriting: true });
      // Another page is in front now.
      this.#closePage();
    }
    await sending;
    // The list of direct chats may be visible. If the message failed, the list still lacks the new chat.
    locate(PersonalChats).refresh();
  };

  /** Renames the new group if its name was changed during the request, or after an attempt without a response. */
  #renameGroupIfNeeded(chatId: Id) {
    const { people, groupName } = this.draft.chat.value;
    const name = groupName.trim();
    if (people.length > 1 && name && name !== locate(ChatStore).get(chatId)?.name)
      void withFailureToast(renameChat(chatId, name));
  }

  #createChat(): Promise<Result<OperationFailure, Id>> {
    const { people, groupName } = this.draft.chat.value;
    const ids = people.map(({ id }) => id);
    return ids.length < 2 ? createSingleChat(ids[0]!) : createGroupChat(groupName, ids, this.draft.requestId);
  }
}

/** True for two quick taps less than half a row apart. */
const isDoubleTap = (first: Touch, second: Touch) =>
  second.timestamp - first.timestamp < doubleTapGuardTime &&
  Math.hypot(second.pageX - first.pageX, second.pageY - first.pageY) < 28;

/** Moves what the user has added since the tap on "send" to the draft of the new chat. */
function moveRemainingDraft(
  newChatDraft: ObservableStore<ChatMessageDraft>,
  remainingDraft: ChatMessageDraft,
) {
  const { text, attachments } = newChatDraft.value;
  newChatDraft.change({
    text: [text, remainingDraft.text].filter(Boolean).join('\n'),
    attachments: [...attachments, ...remainingDraft.attachments],
  });
}
