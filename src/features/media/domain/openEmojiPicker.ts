import { openPage } from '../../../core/navigation/navigation';

/** Lets somebody choose one emoji; answers undefined when they leave it at the one that they had. */
export const openEmojiPicker = (current: string) => openPage('EmojiPicker', { emoji: current });
