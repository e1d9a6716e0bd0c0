import { postKindTextKeys } from 'ombrel_ui_components/src/composer/postKindTextKeys';
import { showRestriction } from '../../../../core/overlays/showRestriction';
import { withFailureSheet } from '../../../../core/overlays/withFailureMessage';
import type { Id } from '../../../../core/paging';
import { SearchedList } from '../../../../core/lists/SearchedList';
import { Presenter } from '../../../../core/state/Presenter';
import { locate } from '../../../../dependency_injection/locator';
import { strings } from '../../../../localization/strings';
import { mayPost } from '../../../circles/domain/circleRights';
import { CircleStore } from '../../../circles/domain/CircleStore';
import { loadCirclesToPostIn } from '../../../circles/domain/loadCircles';
import { openCircleCreation } from '../../../circles/domain/openCircleCreation';
import { publishPost } from '../../domain/composer/publishPost';
import type { PostType } from '../../domain/post';

/** Lets the author choose where to post, and publishes the post there. */
export class PostToPresenter extends Presenter<{ readonly showsAll: boolean }> {
  readonly circles = new SearchedList((search, cursor) =>
    withFailureSheet(loadCirclesToPostIn(search, cursor)),
  );
  readonly #kind: PostType;

  constructor(kind: PostType) {
    super({ showsAll: false });
    this.#kind = kind;
  }

  readonly showAll = () => this.emitIfNotClosed({ showsAll: true });

  readonly publishOnProfile = () => publishPost('', this.#kind);

  readonly createCircle = () => void openCircleCreation(this.#kind);

  readonly publishInCircle = (circleId: Id) => {
    if (mayPost(locate(CircleStore).get(circleId), this.#kind)) return publishPost(circleId, this.#kind);
    const {
      postingWhatDisabled,
      postingFunctionalitiesDisabled: message,
      [postKindTextKeys[this.#kind]]: kind,
    } = strings();
    showRestriction({ title: postingWhatDisabled(kind), message });
  };
}
