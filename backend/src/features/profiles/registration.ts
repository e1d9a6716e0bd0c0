import type { Feature } from '../Feature.ts';
import { contacts } from './contacts.ts';
import { follows } from './follows.ts';
import { profiles } from './profiles.ts';

export const profilesFeature: Feature = {
  answers: {
    contacts,
    follows,
    profiles,
  },
};
