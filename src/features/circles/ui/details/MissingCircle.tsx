import { OmbrelBusyButton } from 'ombrel_ui_components/src/buttons/OmbrelBusyButton';
import type { Problem } from '../../../../core/graphql/problemOf';
import { MissingContent } from '../../../../core/state/MissingContent';
import { useStrings } from '../../../../localization/strings';
import { PrivateCircleNotice } from '../shared/PrivateCircleNotice';

interface Props {
  problem: Problem | undefined;
  onRetry: () => void;
  onJoin: () => Promise<unknown>;
}

/** Shown while a circle is loading, or if it can't be shown. */
export function MissingCircle({ onJoin, ...otherProps }: Props) {
  const { joinCapitalized, nothingToShow } = useStrings();
  return (
    <MissingContent {...otherProps} goneMessage={nothingToShow}>
      <PrivateCircleNotice>
        <OmbrelBusyButton title={joinCapitalized} wide onTap={onJoin} />
      </PrivateCircleNotice>
    </MissingContent>
  );
}
