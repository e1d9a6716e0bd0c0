/** The community guidelines. */
export const translatedTexts = {
  communityGuidelinesLabel: 'community guidelines',
  communityGuidelinesLower: 'community guidelines',
  guidelinesTitle: 'Ombrel Community Guidelines',
  guidelinesRespectMembersHeading: 'Respect members of the Ombrel community',
  guidelinesRespectHeading: 'Respect Ombrel',
  // The link opens the report form.
  guidelinesIntro: `Ombrel is a community-based social network. We build healthy and engaging communities for every interest, and a safe, inclusive, diverse and open environment comes first. These guidelines give everyone a safe experience in which to create and share.

They exist so that you can help us protect our community. We follow them and the law ourselves. If you don’t follow them, we may delete your content, ban you or restrict your account in other ways.

Our safety team enforces these guidelines with technology and with reports from users and moderators. We remove content and ban accounts that break them. If you see a user, a message or a circle that breaks them, please report it [HERE.](report)`,
  guidelinesRulesConduct: `Do not harass anyone.
Do not spread hate. Never attack a person or a community for attributes such as race, ethnicity, national origin, sex, gender identity, sexual orientation, religious affiliation, age, serious illness or disabilities.
Do not threaten anyone with violence.
Do not use Ombrel for violent extremism.
Do not sexualize children in any form.
Do not share sexually explicit content.
Do not glorify or promote suicide or self-harm.
Do not share real media of gore, excessive violence or harm to animals.
Follow the law.
Do not share false or misleading information.
Do not impersonate a person or an organization to deceive others.
Do not try to damage another user’s account, network or system, or to get into it without permission.
Share only your own content, or content that you have the right to share.`,
  guidelinesRulesPlatform: `Do not spam, manipulate engagement or disrupt other people’s experience.
Do not do anything illegal or dangerous, such as sexual solicitation, human trafficking, or selling prohibited or dangerous goods (firearms, ammunition, drugs, controlled substances). We report users who do to law enforcement.
Do not use self-bots or user-bots.
Do not mislead our support teams.`,
  guidelinesClosing: `Help us keep our community safe and vibrant: report activity that breaks these guidelines [HERE.](report) Thank you!

The Ombrel team`,
};
