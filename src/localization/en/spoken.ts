/** Only spoken by screen readers. A language that lacks one says it in English, so a new one can be added alone. */
export const spokenTexts = {
  verificationCodeLabel: 'verification code',
  clearLabel: 'clear',
  backLabel: 'back',
  addPostLabel: 'add a post',
  loadingLabel: 'loading',
  refreshLabel: 'refresh',
  unreadCountLabel: (count: number) => `${count} unread`,
  countryCodeLabel: 'country code',
  playLabel: 'play',
  pauseLabel: 'pause',
  replayLabel: 'play again',
  fullScreenLabel: 'full screen',
  leaveFullScreenLabel: 'leave full screen',
  videoPositionLabel: 'position in the video',
};
