import type { ReactNode } from 'react';
import { OmbrelInfoPanel } from 'ombrel_ui_components/src/notices/OmbrelInfoPanel';
import { useStrings } from '../../../../localization/strings';

/** In the place of what only the members of a circle see. Whoever stands outside of its page needs a way on from here. */
export function PrivateCircleNotice({ children }: { children?: ReactNode }) {
  const { privateCircle, privateCircleJoinHint } = useStrings();
  return (
    <OmbrelInfoPanel image="🔒" title={privateCircle} description={privateCircleJoinHint}>
      {children}
    </OmbrelInfoPanel>
  );
}
