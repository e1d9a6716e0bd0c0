import { useEffect } from 'react';
import { splash } from '../../../core/device/splash';
import { startApp } from '../domain/startApp';

/** The page's own HTML shows the turning logo since before this script came. */
export function StartupPage() {
  useEffect(() => {
    void startApp();
    return splash.hide;
  }, []);
  return null;
}
