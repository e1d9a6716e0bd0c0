import type { Pod } from '../../../pods/domain/pod';
import type { Slice } from '../../../slices/domain/slice';

/** The circle "#roblox" in the local back end, whose director is Ann. */
export const sampleCircleId = '00000000-0000-4000-8000-000000000001';
export const sampleUserId = '00000000-0000-4000-8000-000000000003';

export const samplePod: Pod = {
  id: '00000000-0000-4000-8000-000000000004',
  url: '',
  name: 'AI Image Generator',
  imageUrl: '',
  description: '',
  tags: [],
  ownerName: '',
  circlesCount: 0,
  upvotes: 0,
  isSaved: false,
  isUpvoted: false,
};

/** A slice in a sample circle of the local back end, as seen by a user who isn't a member. */
export const sampleSlice: Slice = {
  id: 'sliceId',
  circleId: '00000000-0000-4000-8000-000000000002',
  ownerId: '',
  name: 'slice name',
  description: '',
  image: '',
  rules: '',
  isPrivate: true,
  isDiscoverable: true,
  iJoined: false,
  iRequestedToJoin: false,
  chatId: '',
};
