import { showActionSheet } from '../../../../core/overlays/showActionSheet';
import { confirmAndRun } from '../../../../core/overlays/askToConfirm';
import { withFailureSheet, withFailureToast } from '../../../../core/overlays/withFailureMessage';
import { openPage } from '../../../../core/navigation/navigation';
import { emptyList, firstPage, type Id, type PaginatedList } from '../../../../core/paging';
import { SearchedList } from '../../../../core/lists/SearchedList';
import { successOrNull } from '../../../../core/result';
import { Presenter } from '../../../../core/state/Presenter';
import { locate } from '../../../../dependency_injection/locator';
import { strings } from '../../../../localization/strings';
import { openChat } from '../../../chat/domain/openChat';
import { CircleStore } from '../../../circles/domain/CircleStore';
import { shareCircle } from '../../../circles/domain/shareCircle';
import { openInviteOptions } from '../../../circles/ui/shared/openInviteOptions';
import { openReport } from '../../../reports/domain/openReport';
import { joinSlice, leaveSlice } from '../../domain/joinSlice';
import { searchSliceMembers, type SliceMember } from '../../domain/loadSliceMembers';
import { mayEditSlice, mayApproveJoinRequests } from '../../domain/sliceRights';
import { SliceStore } from '../../domain/SliceStore';

type SliceTab = 'members' | 'circleInfo' | 'rules';

/** A heading in the list of members, or a member. */
export type SliceRow = 'leaders' | 'members' | SliceMember;

interface SliceDetailsViewModel {
  readonly tab: SliceTab;
  readonly search: string;
  readonly people: PaginatedList<SliceRow>;
  /** The number of requests to join; 0 for users who can't approve them. */
  readonly requestsCount: number;
}

export class SliceDetailsPresenter extends Presenter<SliceDetailsViewModel> {
  readonly #sliceId: Id;
  readonly #closePage: () => void;
  readonly #leaders;
  readonly #members;

  constructor(sliceId: Id, closePage: () => void) {
    super({
      tab: 'members',
      search: '',
      people: { ...emptyList, items: ['leaders', 'members'] },
      requestsCount: 0,
    });
    this.#sliceId = sliceId;
    this.#closePage = closePage;
    const createList = (group: 'leaders' | 'members') =>
      new SearchedList((text, cursor) => withFailureSheet(searchSliceMembers(sliceId, group, text, cursor)));
    this.#leaders = createList('leaders');
    this.#members = createList('members');
  }

  override start() {
    for (const list of [this.#leaders, this.#members]) {
      this.onClose(list.state.subscribe(this.#updatePeople));
      this.onClose(list.cancelPendingSearch);
    }
  }

  /** Reloads members and join requests, which may have changed while another page was in front. */
  readonly onPageFocus = async () => {
    const { slice } = this.#sliceAndCircle;
    // After an app restart, the slice isn't in the store any more, and can't be loaded.
    if (!slice) return this.#closePage();
    this.#refreshPeople();
    if (!this.#sliceAndCircle.circle) await locate(CircleStore).load(slice.circleId);
    if (this.isClosed || !mayApproveJoinRequests(this.#sliceAndCircle.circle, slice)) return;
    const requests = successOrNull(await searchSliceMembers(slice.id, 'requests', '', firstPage(100)));
    if (requests) this.emitIfNotClosed({ requestsCount: requests.items.length });
  };

  readonly openTab = (tab: SliceTab) => this.emitIfNotClosed({ tab });

  readonly search = (search: string) => {
    this.emitIfNotClosed({ search });
    this.#leaders.search(search);
    this.#members.search(search);
  };

  /** Loads all leaders first, then the other members. */
  readonly loadMore = () => {
    const { hasNextPage } = this.#leaders.state.value.list.pageInfo;
    return (hasNextPage ? this.#leaders : this.#members).loadNextPage();
  };

  readonly join = async () => {
    await withFailureToast(joinSlice(this.#sliceId));
    this.#refreshPeople();
  };

  readonly openRequests = () => void openPage('SliceJoinRequests', { sliceId: this.#sliceId });

  /** Invites others to the circle, because only its members can join the slice. */
  readonly invite = () => void openInviteOptions(this.#sliceAndCircle.slice!.circleId);

  readonly openChat = () => void openChat(this.#sliceAndCircle.slice!.chatId, { page_name: 'slice_details' });

  readonly editRules = () => void openPage('SliceRulesEditor', { sliceId: this.#sliceId });

  readonly showActions = () => {
    const { slice, circle } = this.#sliceAndCircle;
    if (!slice) return;
    const { id, circleId, iJoined } = slice;
    const texts = strings();
    void showActionSheet([
      {
        label: texts.share,
        icon: 'assets/images/share.webp',
        // Shares the circle: links can't open a slice, and only the circle's members can join it.
        action: () => circle && shareCircle(circle),
      },
      {
        label: texts.reportAction,
        icon: 'assets/images/report.webp',
        action: () => openReport({ entityType: 'SLICE', entityId: id }),
      },
      mayEditSlice(circle) && {
        label: texts.edit,
        icon: 'assets/images/edit_stroked.webp',
        action: () => openPage('SliceEditor', { circleId, sliceId: id }),
      },
      iJoined
        ? { label: texts.leave, icon: 'assets/images/logout.webp', action: this.#leave }
        : { label: texts.join, icon: 'assets/images/login.webp', action: this.join },
    ]);
  };

  get #sliceAndCircle() {
    const slice = locate(SliceStore).get(this.#sliceId);
    return { slice, circle: locate(CircleStore).get(slice?.circleId ?? '') };
  }

  readonly #leave = async () => {
    const { leaveSlice: confirmLabel, leaveSliceConfirm } = strings();
    const act = () => leaveSlice(this.#sliceId);
    if (await confirmAndRun({ confirmLabel, text: leaveSliceConfirm, act })) this.#closePage();
  };

  readonly #updatePeople = () => {
    const [leaders, members] = [this.#leaders, this.#members].map(({ state }) => state.value.list);
    if (!leaders || !members) return;
    const { hasNextPage } = leaders.pageInfo;
    this.emitIfNotClosed({
      people: {
        items: ['leaders', ...leaders.items, 'members', ...(hasNextPage ? [] : members.items)],
        pageInfo: hasNextPage ? leaders.pageInfo : members.pageInfo,
      },
    });
  };

  #refreshPeople() {
    for (const list of [this.#leaders, this.#members])
      if (list.state.value.status === 'loaded') void list.refresh();
  }
}
