import type { onUncaughtError as onPhones } from './uncaughtErrors';

export const onUncaughtError: typeof onPhones = (listener) => {
  window.addEventListener('error', ({ error }) => listener(error, { report: true }));
  window.addEventListener('unhandledrejection', ({ reason }) => listener(reason, { report: true }));
};
