import { useEffect } from 'react';
import { startApp } from '../domain/startApp';

/** Renders nothing: `index.html` shows the animated logo until the first page is rendered. */
export function StartupPage() {
  useEffect(() => {
    void startApp();
  }, []);
  return null;
}
