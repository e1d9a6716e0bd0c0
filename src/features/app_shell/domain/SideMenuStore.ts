import { ObservableStore } from '../../../core/state/ObservableStore';

/** Whether the side menu is open. The main page draws it; the header over the home feed opens it. */
export class SideMenuStore extends ObservableStore<boolean> {
  constructor() {
    super(false);
  }
}
