import * as uiComponents from 'ombrel_ui_components/src/OmbrelUiTexts';
import * as common from './en/common';
import * as dates from './en/dates';
import * as appShell from './en/appShell';
import * as signIn from './en/signIn';
import * as onboarding from './en/onboarding';
import * as posts from './en/posts';
import * as postComposer from './en/postComposer';
import * as collections from './en/collections';
import * as comments from './en/comments';
import * as reports from './en/reports';
import * as circles from './en/circles';
import * as circleSettings from './en/circleSettings';
import * as roles from './en/roles';
import * as moderation from './en/moderation';
import * as slices from './en/slices';
import * as governance from './en/governance';
import * as pods from './en/pods';
import * as chat from './en/chat';
import * as profiles from './en/profiles';
import * as media from './en/media';
import * as settings from './en/settings';
import * as notifications from './en/notifications';
import * as verification from './en/verification';
import * as guidelines from './en/guidelines';
import * as screenReader from './en/screenReader';

/** Texts that every other language translates, except those that it explicitly leaves in English (`Translation`). */
export const translatedTexts = {
  ...uiComponents.translatedTexts,
  ...common.translatedTexts,
  ...dates.translatedTexts,
  ...signIn.translatedTexts,
  ...onboarding.translatedTexts,
  ...posts.translatedTexts,
  ...postComposer.translatedTexts,
  ...collections.translatedTexts,
  ...comments.translatedTexts,
  ...reports.translatedTexts,
  ...circles.translatedTexts,
  ...circleSettings.translatedTexts,
  ...roles.translatedTexts,
  ...moderation.translatedTexts,
  ...slices.translatedTexts,
  ...governance.translatedTexts,
  ...pods.translatedTexts,
  ...chat.translatedTexts,
  ...profiles.translatedTexts,
  ...media.translatedTexts,
  ...settings.translatedTexts,
  ...notifications.translatedTexts,
  ...verification.translatedTexts,
  ...guidelines.translatedTexts,
};

/** Texts that are in English in every language. Add a new text here until its ten translations exist. */
export const englishOnlyTexts = {
  ...uiComponents.englishOnlyTexts,
  ...common.englishOnlyTexts,
  ...dates.englishOnlyTexts,
  ...appShell.englishOnlyTexts,
  ...signIn.englishOnlyTexts,
  ...onboarding.englishOnlyTexts,
  ...posts.englishOnlyTexts,
  ...postComposer.englishOnlyTexts,
  ...comments.englishOnlyTexts,
  ...reports.englishOnlyTexts,
  ...circles.englishOnlyTexts,
  ...circleSettings.englishOnlyTexts,
  ...roles.englishOnlyTexts,
  ...moderation.englishOnlyTexts,
  ...slices.englishOnlyTexts,
  ...governance.englishOnlyTexts,
  ...pods.englishOnlyTexts,
  ...chat.englishOnlyTexts,
  ...profiles.englishOnlyTexts,
  ...media.englishOnlyTexts,
  ...settings.englishOnlyTexts,
  ...notifications.englishOnlyTexts,
};

/** Texts for screen readers only. A missing translation falls back to English, so a new text doesn't need any. */
export const screenReaderTexts = { ...uiComponents.screenReaderTexts, ...screenReader.screenReaderTexts };
