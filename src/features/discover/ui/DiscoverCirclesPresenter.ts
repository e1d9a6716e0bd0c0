import type { Id } from '../../../core/paging';
import { Presenter } from '../../../core/state/Presenter';
import { locate } from '../../../dependency_injection/locator';
import { openChat } from '../../chat/domain/openChat';
import type { Circle } from '../../circles/domain/circle';
import { openCircleDetails } from '../../circles/domain/openCircleDetails';
import { shareCircle } from '../../circles/domain/shareCircle';
import { CircleGroups } from '../domain/CircleGroups';

export class DiscoverCirclesPresenter extends Presenter<object> {
  readonly groups = locate(CircleGroups);

  constructor() {
    super({});
  }

  /** Refreshes the circles if the Discover tab has already loaded them. The page shows the old ones until then. */
  override start() {
    if (this.groups.state.value.list.items.length > 0) void this.groups.refresh();
  }

  readonly openCircle = (circleId: Id) => void openCircleDetails(circleId);
  readonly openCircleChat = ({ chatId }: Circle) => void openChat(chatId, { page_name: 'discover_circles' });
  readonly shareCircle = (circle: Circle) => void shareCircle(circle);
}
