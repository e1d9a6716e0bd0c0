import { appIsInFront } from '../../../../core/device/appLifecycle';
import { askAgainFor } from '../../../../core/device/askAgainFor';
import { readDeviceContactsIfGranted } from '../../../../core/device/contacts';
import { getRuntimePermissionStatus, requestRuntimePermission } from '../../../../core/device/permissions';
import type { RuntimePermissionStatus } from '../../../../core/device/runtimePermission';
import { shareOrCopy } from '../../../../core/overlays/shareOrCopy';
import { tellBySheet } from '../../../../core/overlays/tellFailure';
import { successOrNull } from '../../../../core/result';
import { Presenter } from '../../../../core/state/Presenter';
import { locate } from '../../../../dependency_injection/locator';
import { strings } from '../../../../localization/strings';
import { invitationText, sendSmsInvite } from '../../../profiles/domain/sendSmsInvite';
import { OnboardingCoordinator } from '../../domain/OnboardingCoordinator';
import { StepReport } from '../../domain/StepReport';

export interface InvitableContact {
  /** Its place in the address book, which may hold the same name and number twice. */
  readonly id: string;
  readonly name: string;
  /** An address on the phone; mostly empty. */
  readonly photo: string;
  /** Empty for those who can't be written to. */
  readonly phoneNumber: string;
}

interface InviteFriendsViewModel {
  /** Without the contacts there is nobody to find. */
  readonly access: RuntimePermissionStatus;
  /** Those that fit the search. */
  readonly contacts: readonly InvitableContact[];
  readonly search: string;
  readonly isSearching: boolean;
  /** In the order of the invitations. */
  readonly invited: readonly InvitableContact[];
}

const tapTime = 500;

export class InviteFriendsPresenter extends Presenter<InviteFriendsViewModel> {
  readonly #report = new StepReport('onboarding_invite_friends');
  #all: readonly (InvitableContact & { readonly searched: string })[] = [];
  /** Each gets one message, however quick the taps. */
  readonly #written = new Set<string>();
  #wasAsked = false;
  #searchEnd?: ReturnType<typeof setTimeout>;
  #isSharing = false;

  constructor() {
    super({ access: 'unknown', contacts: [], search: '', isSearching: false, invited: [] });
  }

  override start() {
    this.untilClosed(() => clearTimeout(this.#searchEnd));
    void this.#readContacts();
    // They may be allowed in the settings by then. Those that were read are known by their places, and stay.
    this.untilClosed(
      appIsInFront.subscribe((isInFront) => {
        if (isInFront && this.#all.length === 0) void this.#readContacts();
      }),
    );
  }

  search = (search: string) => {
    const wanted = search.toLowerCase();
    this.emitIfNotClosed({ search, contacts: this.#all.filter(({ searched }) => searched.includes(wanted)) });
  };

  /** No step before has asked for the contacts, and without them there is nobody to find. */
  startSearch = async () => {
    clearTimeout(this.#searchEnd);
    this.emitIfNotClosed({ isSearching: true });
    if (this.#wasAsked) return;
    this.#wasAsked = true;
    await tellBySheet(requestRuntimePermission('contacts'));
    await this.#readContacts();
  };

  allowContacts = async () => {
    this.#wasAsked = true;
    await tellBySheet(askAgainFor('contacts'));
    await this.#readContacts();
  };

  /** The list moves then, and not below the finger that has just left the field for it. */
  endSearch = () => {
    this.#searchEnd = setTimeout(() => this.emitIfNotClosed({ isSearching: false }), tapTime);
  };

  invite = async (contact: InvitableContact) => {
    if (this.#written.has(contact.id)) return;
    this.#written.add(contact.id);
    if (await sendSmsInvite(contact.phoneNumber)) this.#addInvited(contact);
    else this.#written.delete(contact.id);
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
    this.#all = contacts.map(({ fullName, photo, phones }, place) => ({
      id: String(place),
      name: fullName,
      photo,
      searched: fullName.toLowerCase(),
      phoneNumber: phones[0]?.number ?? '',
    }));
    this.emitIfNotClosed({ access });
    this.search(this.viewModel.search);
  }
}
