/** Camera, gallery, GIFs and files, and the permissions for them. */
export const translatedTexts = {
  fileSizeTooBig: 'File size too big',
  fileUnreadable: 'this file can’t be opened',
  fileUnreadableHint: 'it may be damaged, or of a kind that isn’t known here. please choose another one',
  noCameraToUse: 'there’s no camera to use right now',
  gallery: 'gallery',
  giveGalleryAccessHint: 'make sure to give ombrel app access to your gallery on your smartphone settings',
  noAccessToGallery: 'no access to gallery',
};

export const englishOnlyTexts = {
  noAccessToFiles: 'no access to files',
  giveFilesAccessHint: 'make sure to give ombrel app access to your files on your smartphone settings',
  microphoneTurnedOff: 'microphone is turned off',
  giveMicrophoneAccessHint: 'make sure to give ombrel app access to microphone on your smartphone settings',
  cameraAndMicrophoneTurnedOff: 'camera and microphone are turned off',
  giveCameraAndMicrophoneAccessHint:
    'make sure to give ombrel app access to camera and microphone on your smartphone settings',
  chooseMedia: 'choose media',
  image: 'image',
  gif: 'GIF',
  gifErrorTitle: 'Error',
  errorLoadingGifCategories: 'Error loading GIF categories',
  noRecents: 'No Recents',
  searchTenor: 'Search Tenor',
  cameraTurnedOff: 'camera is turned off',
  cameraAccessHint: 'make sure to give ombrel app access to camera on your smartphone settings',
  gifSearchHint: 'Enter a search term above and find the perfect GIF to express how you really feel.',
};
