import type { ContactInvite } from 'ombrel_ui_components/src/people/ContactInviteRow';
import {
  getRuntimePermissionStatus,
  openAppSettings,
  requestRuntimePermission,
} from '../../../../../core/device/permissions';
import {
  isAllowed,
  type PermissionAnswer,
  type RuntimePermissionStatus,
} from '../../../../../core/device/runtimePermission';
import { tellBySheet, tellByToast } from '../../../../../core/overlays/tellFailure';
import type { Id } from '../../../../../core/paging';
import { successOrNull } from '../../../../../core/result';
import { SearchedList } from '../../../../../core/SearchedList';
import { Presenter } from '../../../../../core/state/Presenter';
import { locate } from '../../../../../dependency_injection/locator';
import { loadContacts, sendDeviceContacts, tellContactOfPost } from '../../../../profiles/domain/contacts';
import { PostStore } from '../../../domain/PostStore';
import { noteShare } from '../../../domain/sharePostLink';
import { shareOpenPost } from '../../share/sharePost';

interface PostCreatedViewModel {
  readonly access: RuntimePermissionStatus;
  readonly search: string;
  readonly toldContacts: readonly Id[];
}

/** Shares a post that has just been created. The contacts are asked for only when somebody wants to see them. */
export class PostCreatedPresenter extends Presenter<PostCreatedViewModel> {
  readonly contacts = new SearchedList(async (search) => {
    this.#sent ??= tellBySheet(sendDeviceContacts());
    await this.#sent;
    return tellBySheet(loadContacts(search));
  });
  readonly #postId: Id;
  readonly #tapped = new Set<Id>();
  #sent: Promise<unknown> | undefined;

  constructor(postId: Id) {
    super({ access: 'unknown', search: '', toldContacts: [] });
    this.#postId = postId;
  }

  override start() {
    void this.#follow(getRuntimePermissionStatus('contacts'));
    this.untilClosed(this.contacts.stopTyping);
  }

  readonly allowContacts = async () => {
    if (this.viewModel.access !== 'permanentlyDenied')
      return this.#follow(requestRuntimePermission('contacts'));
    await openAppSettings(['contacts']);
    return this.#follow(getRuntimePermissionStatus('contacts'));
  };

  readonly search = (search: string) => {
    this.emitIfNotClosed({ search });
    this.contacts.search(search);
  };

  readonly share = () => {
    const post = locate(PostStore).get(this.#postId);
    if (post) void shareOpenPost(post);
  };

  readonly tell = async ({ id }: ContactInvite) => {
    if (this.#tapped.has(id)) return;
    this.#tapped.add(id);
    const answer = await tellBySheet(tellContactOfPost(id, this.#postId));
    if ('failure' in answer) return void this.#tapped.delete(id);
    this.emitIfNotClosed({ toldContacts: [...this.viewModel.toldContacts, id] });
    const post = locate(PostStore).get(this.#postId);
    if (post) await tellByToast(noteShare(post));
  };

  async #follow(answer: PermissionAnswer) {
    this.emitIfNotClosed({ access: successOrNull(await answer) ?? 'denied' });
  }
}

export const mayReadContacts = ({ access }: PostCreatedViewModel) => isAllowed(access);
