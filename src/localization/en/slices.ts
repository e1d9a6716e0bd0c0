/** Slices of circles. */
export const translatedTexts = {
  sliceNameQuestion: 'what’s this slice called?',
  sliceAboutQuestion: 'what’s the slice about?',
  slicePrivateOption: 'private 🔒',
  privateSliceDescription: 'private slices are still discoverable but members must be invited or approved.',
  sliceDiscoverableOption: 'discoverable 👀',
  discoverableSliceDescription:
    'people are able to find this slice through search. non-discoverable slices must be joined through a link',
  privateSlice: 'private slice',
  privateSliceJoinHint: 'this slice is private, please request to join if you want to see this slice',
  createNewSlice: 'create a new slice',
  sliceOf: 'slice of ',
  slicesLabel: 'slices',
};

export const englishOnlyTexts = {
  sliceChat: 'slice chat',
  editSlice: 'edit slice',
  leaveSliceConfirm: 'are you sure you want to leave this slice?',
  sliceNameTaken: 'slice name already taken',
  leaveSlice: 'leave slice',
};
