import { openPage } from '../../../core/navigation/navigation';
import { preloadPages } from '../../../core/navigation/pages';
import { withFailureSheet } from '../../../core/overlays/withFailureMessage';
import type { Id } from '../../../core/paging';
import { Presenter } from '../../../core/state/Presenter';
import { locate } from '../../../dependency_injection/locator';
import { openChat } from '../../chat/domain/openChat';
import type { Circle } from '../../circles/domain/circle';
import { openCircleDetails } from '../../circles/domain/openCircleDetails';
import { shareCircle } from '../../circles/domain/shareCircle';
import { loadPopularPosts } from '../../feeds/domain/loadPopularPosts';
import { CircleGroups } from '../domain/CircleGroups';
import { trackDiscovery } from '../domain/trackDiscovery';

export class DiscoverExplorePresenter extends Presenter<object> {
  readonly groups = locate(CircleGroups);

  constructor() {
    super({});
  }

  override start() {
    preloadPages('DiscoverSearch');
    void loadPopularPosts();
  }

  readonly refresh = () => Promise.all([withFailureSheet(this.groups.refresh()), loadPopularPosts()]);

  readonly viewAllCircles = () => {
    trackDiscovery.viewAll('circles');
    void openPage('DiscoverCircles');
  };

  readonly openCircle = (circleId: Id) => {
    trackDiscovery.circle(circleId);
    void openCircleDetails(circleId);
  };

  readonly openCircleChat = ({ id, chatId }: Circle) => {
    trackDiscovery.circle(id);
    void openChat(chatId, { page_name: 'discover_explore' });
  };

  readonly shareCircle = (circle: Circle) => void shareCircle(circle);
}
