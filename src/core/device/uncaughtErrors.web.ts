import type { onUncaughtError as onPhones } from './uncaughtErrors';

export const onUncaughtError: typeof onPhones = (tell) => {
  window.addEventListener('error', ({ error }) => tell(error, { report: true }));
  window.addEventListener('unhandledrejection', ({ reason }) => tell(reason, { report: true }));
};
