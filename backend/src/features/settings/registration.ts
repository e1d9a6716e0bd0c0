/*
 * Combines the resolvers for settings, blocked people, privacy and account deletion into one
 * feature, and adds the people blocked by Theo to the sample town.
 */
import type { Feature } from '../Feature.ts';
import { blockedPeople } from './blockedPeople.ts';
import { deletingAccount } from './deletingAccount.ts';
import { documents } from './documents.ts';
import { notificationSettings } from './notificationSettings.ts';
import { privacy } from './privacy.ts';
import { addPeopleBlockedByTheo } from './sample/peopleBlockedByTheo.ts';

export const settingsFeature: Feature = {
  resolvers: { blockedPeople, deletingAccount, documents, notificationSettings, privacy },
  addToTown: addPeopleBlockedByTheo,
};
