import { isAppInForeground } from '../../../../core/device/appLifecycle';
import { requestPermissionOrOpenSettings } from '../../../../core/device/requestPermissionOrOpenSettings';
import { readDeviceContactsIfGranted } from '../../../../core/device/contacts';
import { getRuntimePermissionStatus, requestRuntimePermission } from '../../../../core/device/permissions';
import type { RuntimePermissionStatus } from '../../../../core/device/runtimePermission';
import { shareOrCopy } from '../../../../core/overlays/shareOrCopy';
import { withFailureSheet } from '../../../../core/overlays/withFailureMessage';
import { successOrNull } from '../../../../core/result';
import { Presenter } from '../../../../core/state/Presenter';
import { locate } from '../../../../dependency_injection/locator';
import { strings } from '../../../../localization/strings';
import { invitationText, sendSmsInvite } from '../../../profiles/domain/sendSmsInvite';
import { OnboardingCoordinator } from '../../domain/OnboardingCoordinator';
import { StepReport } from '../../domain/StepReport';

export interface InvitableContact {
  /** The index in the address book, where a name and number can appear twice. */
  readonly id: string;
  readonly name: string;
  /** A local file address. Empty for most contacts. */
  readonly photo: string;
  /** Empty if the contact can't receive a message. */
  readonly phoneNumber: string;
}

interface InviteFriendsViewModel {
  /** Whether the app may read the contacts. */
  readonly access: RuntimePermissionStatus;
  /** The contacts that match the search. */
  readonly contacts: readonly InvitableContact[];
  readonly search: string;
  readonly isSearching: boolean;
  /** In the order in which they were invited. */
  readonly invited: readonly InvitableContact[];
}

const tapTime = 500;

export class InviteFriendsPresenter extends Presenter<InviteFriendsViewModel> {
  readonly #report = new StepReport('onboarding_invite_friends');
  #all: readonly (InvitableContact & { readonly searched: string })[] = [];
  /** The invited contacts. Each gets only one message, even after a double tap. */
  readonly #invitedIds = new Set<string>();
  #wasAsked = false;
  #searchEnd?: ReturnType<typeof setTimeout>;
  #isSharing = false;

  constructor() {
    super({ access: 'unknown', contacts: [], search: '', isSearching: false, invited: [] });
  }

  override start() {
    this.onClose(() => clearTimeout(this.#searchEnd));
    void this.#readContacts();
    // The user may have allowed access in the settings. Don't reload known contacts: their ids are indexes.
    this.onClose(
      isAppInForeground.subscribe((isInFront) => {
        if (isInFront && this.#all.length === 0) void this.#readContacts();
      }),
    );
  }

  search = (search: string) => {
    const wanted = search.toLowerCase();
    this.emitIfNotClosed({ search, contacts: this.#all.filter(({ searched }) => searched.includes(wanted)) });
  };

  /** Asks for access to the contacts, because no earlier step does. */
  startSearch = async () => {
    clearTimeout(this.#searchEnd);
    this.emitIfNotClosed({ isSearching: true });
    if (this.#wasAsked) return;
    this.#wasAsked = true;
    await withFailureSheet(requestRuntimePermission('contacts'));
    await this.#readContacts();
  };

  allowContacts = async () => {
    this.#wasAsked = true;
    await withFailureSheet(requestPermissionOrOpenSettings('contacts'));
    await this.#readContacts();
  };

  /** Delayed, because the list moves then: the tap that took the focus from the field would hit another row. */
  endSearch = () => {
    this.#searchEnd = setTimeout(() => this.emitIfNotClosed({ isSearching: false }), tapTime);
  };

  invite = async (contact: InvitableContact) => {
    if (this.#invitedIds.has(contact.id)) return;
    this.#invitedIds.add(contact.id);
    if (await sendSmsInvite(contact.phoneNumber)) this.#addInvited(contact);
    else this.#invitedIds.delete(contact.id);
  };

  share = async () => {
    if (this.#isSharing) return;
    this.#isSharing = true;
    const outcome = await shareOrCopy(invitationText());
    this.#isSharing = false;
    if (outcome === 'dismissed' || outcome === 'failed') return;
    const name = strings().invitedFriendTitle;
    this.#addInvited({ id: `shared ${this.viewModel.invited.length}`, name, photo: '', phoneNumber: '' });
  };

  goOn = () => {
    this.#report.pageView();
    this.#report.completed('InviteFriends Completed', { inviteFriendsCount: this.viewModel.invited.length });
    void locate(OnboardingCoordinator).answer('inviteFriends');
  };

  #addInvited(contact: InvitableContact) {
    this.emitIfNotClosed({ invited: [...this.viewModel.invited, contact] });
  }

  async #readContacts() {
    const access = successOrNull(await getRuntimePermissionStatus('contacts')) ?? 'unknown';
    const contacts = await readDeviceContactsIfGranted();
    this.#all = contacts.map(({ fullName, photo, phones }, index) => ({
      id: String(index),
      name: fullName,
      photo,
      searched: fullName.toLowerCase(),
      phoneNumber: phones[0]?.number ?? '',
    }));
    this.emitIfNotClosed({ access });
    this.search(this.viewModel.search);
  }
}
