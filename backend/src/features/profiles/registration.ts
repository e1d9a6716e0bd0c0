import type { Feature } from '../Feature.ts';
import { blocking } from './blocking.ts';
import { contacts } from './contacts.ts';
import { editing } from './editing.ts';
import { follows } from './follows.ts';
import { linkedAccounts } from './linkedAccounts.ts';
import { profiles } from './profiles.ts';
import { searching } from './searching.ts';
import { addTownWriters } from './sample/townWriters.ts';
import { profileContent } from './profileContent.ts';

export const profilesFeature: Feature = {
  resolvers: {
    blocking,
    contacts,
    editing,
    follows,
    linkedAccounts,
    profiles,
    searching,
    profileContent,
  },
  addToTown: addTownWriters,
};
