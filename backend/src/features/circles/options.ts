/*
 * Describes the switches in a circle's settings and changes them. A circle stores only the names
 * of disabled options, so an option that was never touched is on.
 */
import { Refusal } from '../../refusal.ts';
import type { Circle, CircleRights } from '../../data/circles.ts';

/** The options in a circle's settings. The last column is the right that is required to switch the option. */
const circleOptions = [
  ['Chatting', 'Chatting', '💬', 'members can write in the chat', 'canManageMessages'],
  ['Comments', 'Comments', '🗨️', 'members can comment on posts', 'canManageComments'],
  ['ThoughtPosts', 'Thoughts', '💭', 'members can post texts', 'canManagePosts'],
  ['VideoPosts', 'Videos', '🎬', 'members can post videos', 'canManagePosts'],
  ['PhotoPosts', 'Photos', '📸', 'members can post photos', 'canManagePosts'],
  ['LinkPosts', 'Links', '🔗', 'members can post links', 'canManagePosts'],
  ['PollPosts', 'Polls', '📊', 'members can post polls', 'canManagePosts'],
] as const;

export interface OptionInput {
  name: string;
  value: boolean;
}

export const describeOptions = (disabledOptions: ReadonlySet<string>) =>
  circleOptions.map(([name, displayName, emoji, description]) => ({
    name,
    displayName,
    emoji,
    description,
    value: !disabledOptions.has(name),
  }));

/**
 * Returns the right from the option's row, such as canManagePosts for PollPosts. An unknown name
 * is refused.
 */
export function requiredRightFor(optionName: string): keyof CircleRights {
  const option = circleOptions.find(([name]) => name === optionName);
  if (!option) throw new Refusal('InvalidArgument', 'no such option');
  return option[4];
}

/**
 * Changes the circle's own set in place, in input order, so the last value wins for a repeated
 * name. Names are not checked here; requiredRightFor does that.
 */
export function setOptions({ disabledOptions }: Circle, newValues: readonly OptionInput[]) {
  for (const { name, value } of newValues) {
    if (value) disabledOptions.delete(name);
    else disabledOptions.add(name);
  }
}
