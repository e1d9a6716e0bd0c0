import { registerPages, type PageOf } from '../../core/navigation/pages';

declare module '../../core/navigation/pages' {
  interface Pages {
    Notifications: PageOf;
  }
}

export function registerNotifications() {
  registerPages({ Notifications: { load: () => import('./ui/NotificationsPage') } });
}
