import { isFeatureEnabled } from '../../../../core/feature_flags/featureFlags';
import type { PickedMedia } from '../../../../core/files/PickedFile';
import type { PostType } from '../post';

const switches = {
  LINK: 'linkPostCreationEnabled',
  IMAGE: 'imagePostCreationEnabled',
  VIDEO: 'videoPostCreationEnabled',
  POLL: 'pollPostCreationEnabled',
  TEXT: 'textPostCreationEnabled',
} as const;

/** The kinds of posts that one can write, as the composer lists them. */
export const offeredKinds = () =>
  (Object.keys(switches) as PostType[]).filter((kind) => isFeatureEnabled(switches[kind]));

/** The camera takes these, and their page is as large as the screen. */
export const isMediaKind = (kind: PostType): kind is 'IMAGE' | 'VIDEO' =>
  kind === 'IMAGE' || kind === 'VIDEO';

export const kindOfMedia = ({ type }: PickedMedia) => (type.startsWith('video/') ? 'VIDEO' : 'IMAGE');
