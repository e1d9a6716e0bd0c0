import { useEffect } from 'react';
import { startApp } from '../domain/startApp';

/** The page's own HTML shows the turning logo, from before this script came until the first page stands. */
export function StartupPage() {
  useEffect(() => {
    void startApp();
  }, []);
  return null;
}
