/** The main page with its bar and side menu, updates, and the terms. */
export const englishOnlyTexts = {
  circlesMenuItem: 'Circles',
  profileMenuItem: 'Profile',
  myProfileMenuItem: 'My profile',
  postToMenuItem: 'Post to',
  newRelease: 'new release!',
  updateAvailableMessage: 'a new update is available. please update your app to continue using the app ✨',
  updateAction: 'update',
  agreeTo: 'Agree to ',
  signUpAgreement: 'By signing up to Ombrel you agree to our ',
  productName: 'Ombrel',
};
