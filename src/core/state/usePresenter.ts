import { useEffect, useState, useSyncExternalStore } from 'react';
import type { Presenter } from './Presenter';

/** Creates a page's presenter once, from the page's props. Returns its current view model, and the presenter. */
export function usePresenter<
  ViewModel extends object,
  P extends Presenter<ViewModel>,
  Params extends unknown[],
>(
  PagePresenter: new (...params: Params) => P & Presenter<ViewModel>,
  ...params: Params
): [P['viewModel'], P] {
  const [presenter] = useState(() => new PagePresenter(...params));
  const viewModel = useSyncExternalStore(
    presenter.subscribe,
    () => presenter.viewModel,
    () => presenter.viewModel,
  );
  useEffect(() => {
    presenter.start();
    return () => presenter.close();
  }, [presenter]);
  return [viewModel, presenter];
}
