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

/** In milliseconds. */
const tapDuration = 500;

export class InviteFriendsPresenter extends Presenter<InviteFriendsViewModel> {
  readonly #report = new StepReport('onboarding_invite_friends');
  #allContacts: readonly (InvitableContact & { readonly searchableName: string })[] = [];
  /** The invited contacts. Each gets only one message, even after a double tap. */
  readonly #invitedIds = new Set<string>();
  #wasPermissionRequested = false;
  #searchEndTimer?: ReturnType<typeof setTimeout>;
  #isSharing = false;

  constructor() {
    super({ access: 'unknown', contacts: [], search: '', isSearching: false, invited: [] });
  }

  override start() {
    this.onClose(() => clearTimeout(this.#searchEndTimer));
    void this.#readContacts();
    // The user may have allowed access in the settings. Don't reload known contacts: their ids are indexes.
    this.onClose(
      isAppInForeground.subscribe((isInFront) => {
        if (isInFront && this.#allContacts.length === 0) void this.#readContacts();
      }),
    );
  }

  search = (search: string) => {
    const query = search.toLowerCase();
    this.emitIfNotClosed({
      search,
      contacts: this.#allContacts.filter(({ searchableName }) => searchableName.includes(query)),
    });
  };

  /** Asks for access to the contacts, because no earlier step does. */
  startSearch = async () => {
    clearTimeout(this.#searchEndTimer);
    this.emitIfNotClosed({ isSearching: true });
    if (this.#wasPermissionRequested) return;
    this.#wasPermissionRequested = true;
    await withFailureSheet(requestRuntimePermission('contacts'));
    await this.#readContacts();
  };

  allowContacts = async () => {
    this.#wasPermissionRequested = true;
    await withFailureSheet(requestPermissionOrOpenSettings('contacts'));
    await this.#readContacts();
  };

  /** Delayed, because the list moves when the search ends: the tap that ended it would hit another row. */
  endSearch = () => {
    this.#searchEndTimer = setTimeout(() => this.emitIfNotClosed({ isSearching: false }), tapDuration);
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
    const result = await shareOrCopy(invitationText());
    this.#isSharing = false;
    if (result === 'dismissed' || result === 'failed') return;
    const name = strings().invitedFriendTitle;
    this.#addInvited({ id: `shared ${this.viewModel.invited.length}`, name, photo: '', phoneNumber: '' });
  };

  goToNextStep = () => {
    this.#report.trackPageView();
    this.#report.trackCompletion('InviteFriends Completed', {
      inviteFriendsCount: this.viewModel.invited.length,
    });
    void locate(OnboardingCoordinator).completeStep('inviteFriends');
  };

  #addInvited(contact: InvitableContact) {
    this.emitIfNotClosed({ invited: [...this.viewModel.invited, contact] });
  }

  async #readContacts() {
    const access = successOrNull(await getRuntimePermissionStatus('contacts')) ?? 'unknown';
    const contacts = await readDeviceContactsIfGranted();
    this.#allContacts = contacts.map(({ fullName, photo, phones }, index) => ({
      id: String(index),
      name: fullName,
      photo,
      searchableName: fullName.toLowerCase(),
      phoneNumber: phones[0]?.number ?? '',
    }));
    this.emitIfNotClosed({ access });
    this.search(this.viewModel.search);
  }
}
