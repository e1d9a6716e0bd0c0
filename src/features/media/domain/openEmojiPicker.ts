import { openPage } from '../../../core/navigation/navigation';

/** Lets the user choose an emoji. Returns undefined if the user leaves without confirming. */
export const openEmojiPicker = (current: string) => openPage('EmojiPicker', { emoji: current });
