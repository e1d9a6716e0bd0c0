/** Reporting something, and the reasons. */
export const translatedTexts = {
  reportDetails: 'report details',
  reasonOther: 'Other',
  reasonSpam: 'Spam',
  reasonSexualContent: 'Sexual Content',
  reasonGraphicContent: 'Graphic Content',
  reportToCircleOwners: 'report to circle owners',
  sendReasonButton: 'send reason',
  reportReasonOther: 'other',
  thankYouTitle: 'thank you!',
  reportSubmittedMessage:
    'you have successfully submitted your report, our agents will take action as soon as possible.',
};

export const englishOnlyTexts = {
  reportReasonTechnicalIssue: 'technical issue',
  reasonUserUnder13: 'User Under 13',
};
