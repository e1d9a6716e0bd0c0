import type { Id } from '../../../core/paging';
import { successOrNull } from '../../../core/result';
import { locate } from '../../../dependency_injection/locator';
import { removeFromChatLists } from '../../chat/domain/chat_lists/removeFromChatLists';
import { leaveCircles } from '../data/circlesRepository';
import { CircleStore } from './CircleStore';
import { loadCircle } from './loadCircles';
import { withMembership } from './withMembership';

/** Leaves a circle. This shows only once the back end has confirmed it. */
export async function leaveCircle(circleId: Id) {
  const circles = locate(CircleStore);
  const result = await circles.update(circleId, 'joined', {
    apply: (circle) => withMembership(circle, false),
    send: () => leaveCircles([circleId]),
    waitForResponse: true,
  });
  if (successOrNull(result) === 'fulfilled') {
    removeFromChatLists(circles.get(circleId)?.chatId ?? '');
    // The user's role and rights have changed too.
    void loadCircle(circleId);
  }
  return result;
}
