/*
 * Joins the resolvers for devices and notifications, and has Theo's sample notifications added to
 * the town.
 */
import type { Feature } from '../Feature.ts';
import { devices } from './devices.ts';
import { notifications } from './notifications.ts';
import { addTheosNotifications } from './sample/theosNotifications.ts';

export const notificationsFeature: Feature = {
  resolvers: {
    devices,
    notifications,
  },
  addToTown: addTheosNotifications,
};
