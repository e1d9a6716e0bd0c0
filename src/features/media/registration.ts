import type { PickedMedia } from '../../core/files/PickedFile';
import { registerPages, type PageOf } from '../../core/navigation/pages';

declare module '../../core/navigation/pages' {
  interface Pages {
    /** Returns one picture from the gallery. First request access with `requestGalleryAccess`. */
    ChooseMedia: PageOf<undefined, PickedMedia>;
    /** The app's own camera, for browsers. */
    TakeMedia: PageOf<{ kind: 'IMAGE' | 'VIDEO' }, PickedMedia>;
    /** Open it with `openEmojiPicker`. */
    EmojiPicker: PageOf<{ emoji: string }, string>;
  }
}

export function registerMedia() {
  registerPages({
    ChooseMedia: {
      load: () => import('./ui/ChooseMediaPage'),
      animation: 'slide_from_bottom',
      requiresCaller: true,
    },
    TakeMedia: {
      load: () => import('./ui/TakeMediaPage'),
      animation: 'slide_from_bottom',
      requiresCaller: true,
    },
    EmojiPicker: { load: () => import('./ui/emojis/EmojiPickerPage'), requiresCaller: true },
  });
}
