import { OmbrelButton } from 'ombrel_ui_components/src/buttons/OmbrelButton';
import { colors } from 'ombrel_ui_components/src/theme/colors';

/** For signing out and deleting the account. */
export const DestructiveButton = (props: { title: string; onTap: () => void }) => (
  <OmbrelButton {...props} style="outlined" contentColor={colors.red[500]} />
);
