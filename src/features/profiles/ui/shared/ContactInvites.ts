import type { ContactInvite } from 'ombrel_ui_components/src/people/ContactInviteRow';
import { requestPermissionOrOpenSettings } from '../../../../core/device/requestPermissionOrOpenSettings';
import { getRuntimePermissionStatus } from '../../../../core/device/permissions';
import {
  isAllowed,
  type PermissionResult,
  type RuntimePermissionStatus,
} from '../../../../core/device/runtimePermission';
import { newRequestId } from '../../../../core/graphql/newRequestId';
import { withFailureSheet } from '../../../../core/overlays/withFailureMessage';
import { listOf, type Id } from '../../../../core/paging';
import { success, successOrNull } from '../../../../core/result';
import { SearchedList } from '../../../../core/lists/SearchedList';
import { ObservableStore } from '../../../../core/state/ObservableStore';
import { loadContacts, sendDeviceContacts } from '../../domain/contacts';
import type { UserContact } from '../../domain/userContact';

interface State {
  readonly access: RuntimePermissionStatus;
  readonly invitedIds: readonly Id[];
}

/** Returns true if the contact was notified; false if the user canceled or the request failed. */
type SendInvite = (contactId: Id, requestId: Id) => Promise<boolean>;

/**
 * The user's contacts, to invite or notify them. With `shouldUploadContacts`, the first load uploads the address book.
 * Without it, that waits until the user searches for a contact or grants the permission.
 */
export class ContactInvites {
  readonly state = new ObservableStore<State>({ access: 'unknown', invitedIds: [] });
  readonly list = new SearchedList(async (search) => {
    // The contacts aren't shown without the permission.
    if (!isAllowed(this.state.value.access)) return success(listOf<never>([]));
    if (this.#shouldUploadContacts || search) {
      this.#contactsUpload ??= withFailureSheet(sendDeviceContacts());
      await this.#contactsUpload;
    }
    return withFailureSheet(loadContacts(search));
  });
  readonly #sendInvite: SendInvite;
  readonly #requestIds = new Map<Id, Id>();
  readonly #pendingOrInvitedIds = new Set<Id>();
  #shouldUploadContacts: boolean;
  #contactsUpload: Promise<unknown> | undefined;

  constructor(sendInvite: SendInvite, { shouldUploadContacts }: { shouldUploadContacts: boolean }) {
    this.#sendInvite = sendInvite;
    this.#shouldUploadContacts = shouldUploadContacts;
  }

  /** Checks the permission without requesting it. */
  readonly checkAccess = () => this.#applyAccess(getRuntimePermissionStatus('contacts'));

  readonly requestAccess = () => {
    this.#shouldUploadContacts = true;
    this.#contactsUpload = undefined;
    return this.#applyAccess(requestPermissionOrOpenSettings('contacts'));
  };

  readonly invite = async ({ id }: Pick<ContactInvite, 'id'>) => {
    if (this.#pendingOrInvitedIds.has(id)) return;
    this.#pendingOrInvitedIds.add(id);
    const requestId = this.#requestIds.get(id) ?? newRequestId();
    this.#requestIds.set(id, requestId);
    if (await this.#sendInvite(id, requestId))
      this.state.change({ invitedIds: [...this.state.value.invitedIds, id] });
    else this.#pendingOrInvitedIds.delete(id);
  };

  async #applyAccess(answer: PermissionResult) {
    const access = successOrNull(await answer) ?? 'denied';
    // Without the permission, the earlier search found no contacts.
    const hasSearched = this.list.state.value.status !== 'notStarted';
    this.state.change({ access });
    if (hasSearched && isAllowed(access)) await this.list.reload();
  }
}

export const toContactInvite = (
  { id, name, phone, photo = '' }: UserContact,
  invitedIds: readonly Id[],
): ContactInvite => ({
  id,
  name,
  phoneNumber: phone.number,
  isInvited: invitedIds.includes(id),
  photo,
});
