import type { ContactInvite } from 'ombrel_ui_components/src/people/ContactInviteRow';
import {
  getRuntimePermissionStatus,
  openAppSettings,
  requestRuntimePermission,
} from '../../../../core/device/permissions';
import type { PermissionAnswer, RuntimePermissionStatus } from '../../../../core/device/runtimePermission';
import { tellBySheet, tellByToast } from '../../../../core/overlays/tellFailure';
import type { Id } from '../../../../core/paging';
import { successOrNull } from '../../../../core/result';
import { SearchedList } from '../../../../core/SearchedList';
import { ObservableStore } from '../../../../core/state/ObservableStore';
import { locate } from '../../../../dependency_injection/locator';
import { loadContacts, sendDeviceContacts, tellContactOfPost } from '../../../profiles/domain/contacts';
import type { UserContact } from '../../../profiles/domain/userContact';
import { PostStore } from '../../domain/PostStore';
import { noteShare } from '../../domain/sharePostLink';

interface State {
  readonly access: RuntimePermissionStatus;
  readonly toldIds: readonly Id[];
}

/** The people of one's address book, to send them a post. It is read only when somebody wants to see them. */
export class PostContacts {
  readonly state = new ObservableStore<State>({ access: 'unknown', toldIds: [] });
  readonly list = new SearchedList(async (search) => {
    if (this.#isWanted || search) {
      this.#sent ??= tellBySheet(sendDeviceContacts());
      await this.#sent;
    }
    return tellBySheet(loadContacts(search));
  });
  readonly #postId: Id;
  readonly #tapped = new Set<Id>();
  #isWanted: boolean;
  #sent: Promise<unknown> | undefined;

  constructor(postId: Id, { isWanted }: { isWanted: boolean }) {
    this.#postId = postId;
    this.#isWanted = isWanted;
  }

  /** Finds out whether they may be read, without asking. */
  readonly look = () => this.#follow(getRuntimePermissionStatus('contacts'));

  readonly allow = async () => {
    this.#isWanted = true;
    if (this.state.value.access !== 'permanentlyDenied')
      return this.#follow(requestRuntimePermission('contacts'));
    await openAppSettings(['contacts']);
    return this.look();
  };

  readonly tell = async ({ id }: Pick<ContactInvite, 'id'>) => {
    if (this.#tapped.has(id)) return;
    this.#tapped.add(id);
    const answer = await tellBySheet(tellContactOfPost(id, this.#postId));
    if ('failure' in answer) return void this.#tapped.delete(id);
    this.#change({ toldIds: [...this.state.value.toldIds, id] });
    const post = locate(PostStore).get(this.#postId);
    if (post) await tellByToast(noteShare(post));
  };

  async #follow(answer: PermissionAnswer) {
    this.#change({ access: successOrNull(await answer) ?? 'denied' });
  }

  #change(changes: Partial<State>) {
    this.state.publish({ ...this.state.value, ...changes });
  }
}

export const asInvite = ({ id, name, phone }: UserContact, toldIds: readonly Id[]): ContactInvite => ({
  id,
  name,
  phoneNumber: phone.number,
  isInvited: toldIds.includes(id),
  photo: '',
});
