import type { Slice } from '../../../slices/domain/slice';

/** A slice of the local back end's sample circle, as somebody finds it who isn't in it. */
export const sampleSlice: Slice = {
  id: 'sliceId',
  circleId: '00000000-0000-4000-8000-000000000002',
  name: 'slice name',
  description: '',
  image: '',
  rules: '',
  isPrivate: true,
  isDiscoverable: true,
  shareLink: '',
  membersCount: 1,
  pendingJoinRequestsCount: 0,
  iJoined: false,
  iRequestedToJoin: false,
  role: 'NONE',
  chatId: '',
};
