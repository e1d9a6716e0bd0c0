/** Writing a post and sending it. */
export const translatedTexts = {
  soundAttachedToText: 'sound attached to the text',
  notALink: 'not a link',
  createPoll: 'create poll',
  askAQuestion: 'ask a question',
  shareALink: 'share a link',
  shareAThought: 'thought',
  whatsOnYourMindHint: 'what’s on your mind? 🤔',
};

export const englishOnlyTexts = {
  uploadMedia: 'upload media',
  addYourThoughts: 'add your thoughts here 🤔',
  leavePostingFlowConfirm:
    'are you sure you want to leave the posting flow? the entered content will be gone',
  yesDiscard: 'yes, discard',
  uploadedStatus: 'uploaded',
  failedStatus: 'failed',
  uploadPercent: (percent: number) => ` ${percent}%`,
  postBeingProcessed: 'post is being processed',
  uploadFailed: 'upload failed',
  imagePostLabel: 'Image Post',
  videoPostLabel: 'Video Post',
  linkPostLabel: 'Link Post',
  pollPostLabel: 'Poll Post',
};
