import { chatFeature } from './chat/registration.ts';
import { circlesFeature } from './circles/registration.ts';
import { collectionsFeature } from './collections/registration.ts';
import { commentsFeature } from './comments/registration.ts';
import { electionsFeature } from './elections/registration.ts';
import type { Feature } from './Feature.ts';
import { feedsFeature } from './feeds/registration.ts';
import { filesFeature } from './files/registration.ts';
import { linksFeature } from './links/registration.ts';
import { notificationsFeature } from './notifications/registration.ts';
import { onboardingFeature } from './onboarding/registration.ts';
import { podsFeature } from './pods/registration.ts';
import { postsFeature } from './posts/registration.ts';
import { profilesFeature } from './profiles/registration.ts';
import { reportsFeature } from './reports/registration.ts';
import { seedsFeature } from './seeds/registration.ts';
import { settingsFeature } from './settings/registration.ts';
import { slicesFeature } from './slices/registration.ts';
import { signInFeature } from './sign_in/registration.ts';

/** All features. Queries and mutations of the schema that no feature resolves are refused with a clear message. */
export const features: Feature[] = [
  chatFeature,
  circlesFeature,
  collectionsFeature,
  commentsFeature,
  electionsFeature,
  feedsFeature,
  filesFeature,
  linksFeature,
  notificationsFeature,
  onboardingFeature,
  podsFeature,
  postsFeature,
  profilesFeature,
  reportsFeature,
  seedsFeature,
  settingsFeature,
  signInFeature,
  slicesFeature,
];
