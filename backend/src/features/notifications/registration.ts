import type { Feature } from '../Feature.ts';
import { notifications } from './notifications.ts';

export const notificationsFeature: Feature = {
  answers: {
    notifications,
  },
};
