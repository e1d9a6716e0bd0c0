/** Only spoken by screen readers. */
export const spoken = {
  verificationCodeLabel: 'verification code',
  menuLabel: 'menu',
  pictureLabel: 'picture',
  hideRepliesLabel: 'hide the replies',
  attachLabel: 'attach a picture',
  newestMessagesLabel: 'newest messages',
  closeKeyboardLabel: 'close the keyboard',
  showAsCardsLabel: 'one below the other',
  showAsGridLabel: 'side by side',
  removePictureLabel: 'remove the picture',
};
