import { postKindNames } from 'ombrel_ui_components/src/composer/postKindNames';
import { showRestriction } from '../../../../core/overlays/showRestriction';
import { tellBySheet } from '../../../../core/overlays/tellFailure';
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
import type { ComposedPostContent } from '../../domain/composedPost';

/** Finds out where a written post goes, and sends it there. */
export class PostToPresenter extends Presenter<{ readonly showsAll: boolean }> {
  readonly circles = new SearchedList((search, cursor) => tellBySheet(loadCirclesToPostIn(search, cursor)));
  readonly #content: ComposedPostContent;

  constructor(content: ComposedPostContent) {
    super({ showsAll: false });
    this.#content = content;
  }

  readonly showAll = () => this.emitIfNotClosed({ showsAll: true });

  readonly chooseProfile = () => publishPost('', this.#content);

  readonly createCircle = () => void openCircleCreation(this.#content);

  readonly chooseCircle = (circleId: Id) => {
    const { type } = this.#content;
    if (mayPost(locate(CircleStore).get(circleId), type)) return publishPost(circleId, this.#content);
    const {
      postingWhatDisabled,
      postingFunctionalitiesDisabled: message,
      [postKindNames[type]]: kind,
    } = strings();
    showRestriction({ title: postingWhatDisabled(kind), message });
  };
}
