import { Debouncer } from '../../../../core/Debouncer';
import { notLoadedYet, PagedLoader, type PagedState } from '../../../../core/lists/PagedLoader';
import { openPage } from '../../../../core/navigation/navigation';
import { askToConfirm } from '../../../../core/overlays/askToConfirm';
import { showFailureSheet } from '../../../../core/overlays/overlays';
import { withFailureToast } from '../../../../core/overlays/withFailureMessage';
import type { Id } from '../../../../core/paging';
import type { Result } from '../../../../core/result';
import { Presenter } from '../../../../core/state/Presenter';
import { locate } from '../../../../dependency_injection/locator';
import { strings } from '../../../../localization/strings';
import { openUserProfile } from '../../../profiles/domain/openUserProfile';
import { openReport } from '../../../reports/domain/openReport';
import type { ChatMember } from '../../domain/chat';
import { loadChatSettings, setChatMuted, renameChat } from '../../domain/chatSettings';
import { ChatStore } from '../../domain/ChatStore';
import { displayableChatFailure } from '../../domain/displayableChatFailure';
import { addedGroupMembers, removeUserFromChat } from '../../domain/groupMembers';
import { loadChat } from '../../domain/loadChat';
import { loadMembers } from '../../domain/loadMembers';
import { askToLeaveChat } from '../chat_tab/askToLeaveChat';
import { ChatUserRow } from '../people/ChatUserRow';

type GroupSettingsTab = 'settings' | 'members';

interface GroupSettingsViewModel {
  readonly selectedTab: GroupSettingsTab;
  /** The text in the name field; undefined while the field shows the group's current name. */
  readonly typedName: string | undefined;
  readonly members: PagedState<ChatMember>;
}

/** Changes a group's name, its members and whether it is muted. */
export class GroupSettingsPresenter extends Presenter<GroupSettingsViewModel> {
  readonly #chatId: Id;
  readonly #closePage: (result?: 'groupAbandoned') => void;
  readonly #renameDebouncer = new Debouncer();
  readonly #members = new PagedLoader({
    read: () => this.viewModel.members,
    write: (members) => this.emitIfNotClosed({ members }),
    fetch: (cursor) => loadMembers(this.#chatId, cursor),
    idOf: ({ userId }) => userId,
  });
  /** The name in the latest request. */
  #sentName: string | undefined;

  constructor(chatId: Id, closePage: (result?: 'groupAbandoned') => void) {
    super({ selectedTab: 'settings', typedName: undefined, members: notLoadedYet });
    this.#chatId = chatId;
    this.#closePage = closePage;
  }

  override start() {
    void this.#closeIfRemoved(loadChatSettings(this.#chatId));
    this.onClose(addedGroupMembers.subscribe(() => void this.#members.refresh()));
    // Save the typed name even if the page closes early.
    this.onClose(() => void this.#sendName());
  }

  readonly openTab = (selectedTab: GroupSettingsTab) => this.emitIfNotClosed({ selectedTab });

  readonly loadMembers = () => {
    const loading = this.#members.loadNextPage();
    void this.#closeIfRemoved(loading);
    return loading;
  };

  readonly rename = (typedName: string) => {
    this.emitIfNotClosed({ typedName });
    this.#renameDebouncer.debounceAction(() => void this.#sendName());
  };

  readonly mute = (isMuted: boolean) =>
    this.#closeIfRemoved(withFailureToast(setChatMuted(this.#chatId, isMuted)));

  /** Reloads the members afterwards: another member may have added users too. */
  readonly addMembers = async () => {
    await openPage('AddChatMembers', { chatId: this.#chatId });
    if (!this.isClosed) void this.#members.refresh();
  };

  readonly openMember = ({ userId }: ChatMember) => void openUserProfile(userId);

  readonly remove = async ({ user }: ChatMember) => {
    const { yesRemove, removeUserLabel, removeUserFromGroupChatConfirm } = strings();
    const isSure = await askToConfirm({
      confirmLabel: yesRemove,
      title: removeUserLabel(user.username),
      text: removeUserFromGroupChatConfirm,
      details: <ChatUserRow user={user} style={{ paddingHorizontal: 0 }} />,
    });
    // Ignore the second of two quick taps.
    if (!isSure || !this.#isListed(user.id)) return;
    const result = await withFailureToast(removeUserFromChat(this.#chatId, user.id));
    if ('failure' in result) return;
    this.#removeFromList(user.id);
    // A response in flight may still contain the removed member.
    void this.#members.refresh();
  };

  readonly report = async () => {
    if (await openReport({ entityType: 'CHAT', entityId: this.#chatId })) this.#closePage();
  };

  readonly leave = async () => {
    if (await askToLeaveChat(this.#chatId)) this.#closePage('groupAbandoned');
  };

  /** If a request fails because the user was removed from the group, shows that and closes the page. */
  async #closeIfRemoved(request: Promise<Result<unknown, unknown>>) {
    if ('value' in (await request)) return;
    const result = await loadChat(this.#chatId);
    if (this.isClosed || 'value' in result || result.failure.type !== 'forbiddenAccess') return;
    await showFailureSheet(displayableChatFailure(result.failure));
    this.#closePage('groupAbandoned');
  }

  #isListed = (id: Id) => this.viewModel.members.list.items.some(({ userId }) => userId === id);

  #removeFromList(id: Id) {
    const { list, status } = this.viewModel.members;
    const items = list.items.filter(({ userId }) => userId !== id);
    this.emitIfNotClosed({ members: { list: { ...list, items }, status } });
  }

  async #sendName() {
    this.#renameDebouncer.cancel();
    const { typedName } = this.viewModel;
    const savedName = this.#sentName ?? locate(ChatStore).get(this.#chatId)?.name;
    if (typedName === undefined || typedName === savedName) return;
    this.#sentName = typedName;
    const result = await withFailureToast(renameChat(this.#chatId, typedName));
    if ('value' in result || this.#sentName !== typedName) return;
    this.#sentName = undefined;
    if (this.viewModel.typedName === typedName) this.emitIfNotClosed({ typedName: undefined });
  }
}
