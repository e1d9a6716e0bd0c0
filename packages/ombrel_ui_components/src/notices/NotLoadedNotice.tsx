import { OmbrelButton } from '../buttons/OmbrelButton';
import { useUiTexts } from '../OmbrelUiProvider';
import { OutlinedNotice } from './OutlinedNotice';

/** Replaces a list that couldn't be loaded. */
export function NotLoadedNotice({ onRetry }: { onRetry: () => void }) {
  const { somethingWentWrong, tryAgain } = useUiTexts();
  return (
    <OutlinedNotice title={somethingWentWrong}>
      <OmbrelButton title={tryAgain} onTap={onRetry} />
    </OutlinedNotice>
  );
}
