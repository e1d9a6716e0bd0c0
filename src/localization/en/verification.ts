/** Getting verified. */
export const translatedTexts = {
  applyForVerification: 'apply for verification',
  getVerifiedLower: 'get verified',
  getVerifiedTitle: 'Get verified',
  verificationRequirementsTitle: 'Verification Requirements on Ombrel',
  verificationFalseInfoWarning:
    ' if you meet the above account and eligibility requirements. Using false or misleading information during the verification process will remove your verified badge and may lead to additional action to disable your account.',
  // The next five texts form one sentence. Two of them are links.
  verificationIntroPrefix: 'In addition to following Ombrel’s ',
  termsOfUseLink: 'Terms of Use ',
  andConnector: 'and ',
  communityGuidelinesLink: 'Community Guidelines',
  verificationFactorsIntro:
    ', we look at the following factors when evaluating Ombrel accounts to determine if they meet our verification criteria:',
  verificationInfluencerRule:
    'Official Ombrel Influencers with over 100k followers on any platform can get verified',
  applyForVerificationButton: 'Apply for verification',
  verificationCriteria: `⭐Authentic:
Your account must represent a real person, registered business or entity

⭐Popular:
Your account must have a significant number of real followers and views

⭐Active:
Your account must be active daily

⭐Circles:
You must be active in and a large contributor to at least one circle

⭐Moderator:
Being a moderator increases your chance of being verified

⭐Long time user:
Length of time on Ombrel is considered when verifying users`,
  verificationInfluencersHeading: '⭐Ombrel Influencers:',
};
