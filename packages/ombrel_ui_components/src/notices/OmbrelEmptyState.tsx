import { OmbrelButton } from '../buttons/OmbrelButton';
import { colors } from '../theme/colors';
import { OmbrelInfoPanel } from './OmbrelInfoPanel';

type Props = { title: string; subtitle: string; buttonTitle: string; onTap: () => void };

/** An empty state with the picture of a monkey, for sheets. */
export function OmbrelEmptyState({ title, subtitle, buttonTitle, onTap }: Props) {
  return (
    <OmbrelInfoPanel image="assets/images/monkey.webp" title={title} description={subtitle}>
      <OmbrelButton title={buttonTitle} wide backgroundColor={colors.red[500]} onTap={onTap} />
    </OmbrelInfoPanel>
  );
}
