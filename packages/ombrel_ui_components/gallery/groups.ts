import type { ComponentType } from 'react';
import { Animations } from './Animations';
import { Avatars } from './Avatars';
import { Inputs } from './Inputs';
import { Layouts } from './Layouts';
import { People } from './People';
import { Sheets } from './Sheets';
import { Circles } from './Circles';
import { Comments } from './Comments';
import { Composer } from './Composer';
import { FirstParts } from './FirstParts';
import { FullScreenPosts } from './FullScreenPosts';
import { Lists } from './Lists';
import { LongList } from './LongList';
import { Media } from './Media';
import { OnboardingParts } from './OnboardingParts';
import { Posts } from './Posts';
import { SmallParts } from './SmallParts';
import { Texts } from './Texts';
import { Videos } from './Videos';

/** The tabs of `/components`. Each group fills the page and scrolls by itself. */
export const groups: Readonly<Record<string, ComponentType>> = {
  first: FirstParts,
  small: SmallParts,
  onboarding: OnboardingParts,
  lists: Lists,
  longList: LongList,
  posts: Posts,
  comments: Comments,
  composer: Composer,
  circles: Circles,
  media: Media,
  avatars: Avatars,
  texts: Texts,
  inputs: Inputs,
  layouts: Layouts,
  people: People,
  sheets: Sheets,
  animations: Animations,
  videos: Videos,
  fullScreenPosts: FullScreenPosts,
};
