import { RestrictionNotice } from 'ombrel_ui_components/src/notices/RestrictionNotice';
import { openSheet } from './overlays';

/** Explains why the user isn't allowed to do what they tapped. */
export const showRestriction = (restriction: { readonly title: string; readonly message: string }) =>
  void openSheet<void>((close) => <RestrictionNotice {...restriction} onClose={() => close()} />);
