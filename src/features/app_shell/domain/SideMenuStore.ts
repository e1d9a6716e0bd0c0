import { ObservableStore } from '../../../core/state/ObservableStore';

/** Whether the side menu is open. The main page renders it; the header of the home feed opens it. */
export class SideMenuStore extends ObservableStore<boolean> {
  constructor() {
    super(false);
  }
}
