import type { ComponentProps } from 'react';
import { OmbrelToastPill } from 'ombrel_ui_components/src/signs/OmbrelToastPill';
import { showOverlayToast } from './overlays';

/** Shows a toast for 2 seconds or until `done` settles. */
export const showToast = (pill: ComponentProps<typeof OmbrelToastPill>, done?: Promise<unknown>) =>
  showOverlayToast(<OmbrelToastPill {...pill} />, done);
