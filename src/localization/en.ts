import * as parts from 'ombrel_ui_components/src/OmbrelUiTexts';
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
import { spoken } from './en/spoken';

/** Texts that every other language translates, except those that it explicitly leaves in English (`Translation`). */
export const translatedTexts = {
  ...parts.translated,
  ...common.translated,
  ...dates.translated,
  ...signIn.translated,
  ...onboarding.translated,
  ...posts.translated,
  ...postComposer.translated,
  ...collections.translated,
  ...comments.translated,
  ...reports.translated,
  ...circles.translated,
  ...circleSettings.translated,
  ...roles.translated,
  ...moderation.translated,
  ...slices.translated,
  ...governance.translated,
  ...pods.translated,
  ...chat.translated,
  ...profiles.translated,
  ...media.translated,
  ...settings.translated,
  ...notifications.translated,
  ...verification.translated,
  ...guidelines.translated,
};

/** Texts that are in English in every language. Add a new text here until its ten translations exist. */
export const englishOnlyTexts = {
  ...parts.untranslatedTexts,
  ...common.shared,
  ...dates.shared,
  ...appShell.shared,
  ...signIn.shared,
  ...onboarding.shared,
  ...posts.shared,
  ...postComposer.shared,
  ...comments.shared,
  ...reports.shared,
  ...circles.shared,
  ...circleSettings.shared,
  ...roles.shared,
  ...moderation.shared,
  ...slices.shared,
  ...governance.shared,
  ...pods.shared,
  ...chat.shared,
  ...profiles.shared,
  ...media.shared,
  ...settings.shared,
  ...notifications.shared,
};

/** Texts for screen readers only. A missing translation falls back to English, so a new text doesn't need any. */
export const spokenTexts = { ...parts.screenReaderTexts, ...spoken };
