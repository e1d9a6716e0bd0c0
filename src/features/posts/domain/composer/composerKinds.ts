import { isFeatureEnabled } from '../../../../core/feature_flags/featureFlags';
import type { PickedMedia } from '../../../../core/files/PickedFile';
import type { PostType } from '../post';

const creationFlags = {
  LINK: 'linkPostCreationEnabled',
  IMAGE: 'imagePostCreationEnabled',
  VIDEO: 'videoPostCreationEnabled',
  POLL: 'pollPostCreationEnabled',
  TEXT: 'textPostCreationEnabled',
} as const;

/** The post types that users can create, in the order of the composer. */
export const enabledPostTypes = () =>
  (Object.keys(creationFlags) as PostType[]).filter((kind) => isFeatureEnabled(creationFlags[kind]));

/** Pictures and videos start with the camera or the gallery, and their composer fills the screen. */
export const isMediaKind = (kind: PostType): kind is 'IMAGE' | 'VIDEO' =>
  kind === 'IMAGE' || kind === 'VIDEO';

export const kindOfMedia = ({ type }: PickedMedia) => (type.startsWith('video/') ? 'VIDEO' : 'IMAGE');
