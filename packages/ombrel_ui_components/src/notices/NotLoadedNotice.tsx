import { OmbrelButton } from '../buttons/OmbrelButton';
import { useUiTexts } from '../OmbrelUiProvider';
import { OutlinedNotice } from './OutlinedNotice';

/** Stands in for a list that didn't come. */
export function NotLoadedNotice({ onRetry }: { onRetry: () => void }) {
  const { somethingWentWrong, tryAgain } = useUiTexts();
  return (
    <OutlinedNotice title={somethingWentWrong}>
      <OmbrelButton title={tryAgain} onTap={onRetry} />
    </OutlinedNotice>
  );
}
