/*
 * Gathers the resolvers for profiles, follows, blocks, contacts, linked accounts and user search
 * into one feature, and gives it the function that adds its sample content to the town.
 */
import type { Feature } from '../Feature.ts';
import { blockingUsers } from './blockingUsers.ts';
import { contacts } from './contacts.ts';
import { editingProfiles } from './editingProfiles.ts';
import { follows } from './follows.ts';
import { linkedAccounts } from './linkedAccounts.ts';
import { profiles } from './profiles.ts';
import { searchingUsers } from './searchingUsers.ts';
import { addTownWriters } from './sample/townWriters.ts';
import { profileContent } from './profileContent.ts';

export const profilesFeature: Feature = {
  resolvers: {
    blockingUsers,
    contacts,
    editingProfiles,
    follows,
    linkedAccounts,
    profiles,
    searchingUsers,
    profileContent,
  },
  addToTown: addTownWriters,
};
