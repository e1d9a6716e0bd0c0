import { sharedTexts, spokenTexts, translatedTexts } from './en';
import { groupDigits } from './groupDigits';
import type { Language } from './languages';
import type { Translation } from './translation';

/** The words are the same in every language, only the number is written its way. */
const textsWithLargeNumbers = (language: Language) => ({
  wholeNumber: (count: number) => groupDigits(count, language),
  plusCount: (count: number) => `+${groupDigits(count, language)}`,
  moreReplies: (count: number) =>
    count === 1 ? '1 more reply' : `${groupDigits(count, language)} more replies`,
});

/** Texts without a translation of their own, and others with the same English words: a page would say "Follow" and "Folgen". */
export const twins = {
  addAction: 'add',
  banUserAction: 'banUser',
  circlePrivateOption: 'slicePrivateOption',
  commentsCapitalised: 'notificationSettingComments',
  continueCapitalized: 'continueLabel',
  deleteMessageTitle: 'deleteMessageAction',
  done: 'doneButton',
  editCircleInfo: 'editCircleInfoAlt',
  // On one's own profile that says enough, and more wouldn't fit on its button.
  editProfileButton: 'edit',
  follow: 'followAction',
  following: 'followingState',
  inviteAction: 'invite',
  joinCapitalized: 'join',
  joinedCapitalized: 'joinedLabel',
  membersCapitalized: 'membersLower',
  myCirclesTitle: 'myCircles',
  noOption: 'no',
  notificationsPermissionTitle: 'notificationsTitle',
  postCapitalized: 'post',
  rulesLabel: 'rules',
  rulesTab: 'rules',
  shareCapitalised: 'share',
  usersCapitalized: 'usersLower',
  viewsCapitalized: 'views',
} as const;

const english = { ...sharedTexts, ...translatedTexts };

function textsOfTwins(translation: Partial<Translation<never>>): object {
  const texts = Object.entries(twins).flatMap(([key, twin]) => {
    const text = translation[twin];
    if (text === undefined) return [];
    const isTitle = /^[A-Z]/.test(english[key as keyof typeof twins]);
    return [[key, isTitle ? text.replace(/^[a-z]/, (letter) => letter.toUpperCase()) : text]];
  });
  return Object.fromEntries(texts) as object;
}

/** All texts of the app in a language; what it lacks stands in English. */
export const textTable = (language: Language, translation?: Partial<Translation<never>>) => ({
  language,
  ...sharedTexts,
  ...translatedTexts,
  ...spokenTexts,
  ...textsWithLargeNumbers(language),
  ...(translation && textsOfTwins(translation)),
  ...translation,
});

export type Strings = ReturnType<typeof textTable>;
