import type { ComponentType } from 'react';
import { Animations } from './Animations';
import { Avatars } from './Avatars';
import { FirstParts } from './FirstParts';
import { Lists } from './Lists';
import { OnboardingParts } from './OnboardingParts';
import { Posts } from './Posts';
import { SmallParts } from './SmallParts';
import { Texts } from './Texts';
import { Videos } from './Videos';

/** What `/components` shows, a tab each. A group fills the page and scrolls by itself. */
export const groups: Readonly<Record<string, ComponentType>> = {
  first: FirstParts,
  small: SmallParts,
  onboarding: OnboardingParts,
  lists: Lists,
  posts: Posts,
  avatars: Avatars,
  texts: Texts,
  animations: Animations,
  videos: Videos,
};
