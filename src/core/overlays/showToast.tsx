import type { ComponentProps } from 'react';
import { OmbrelToastPill } from 'ombrel_ui_components/src/signs/OmbrelToastPill';
import { showOverlayToast } from './overlays';

/** Says something in passing, for 2 seconds or until `done` has settled. */
export const showToast = (pill: ComponentProps<typeof OmbrelToastPill>, done?: Promise<unknown>) =>
  showOverlayToast(<OmbrelToastPill {...pill} />, done);
