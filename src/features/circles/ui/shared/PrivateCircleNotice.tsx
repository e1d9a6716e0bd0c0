import type { ReactNode } from 'react';
import { OmbrelInfoPanel } from 'ombrel_ui_components/src/notices/OmbrelInfoPanel';
import { useStrings } from '../../../../localization/strings';

/** Shown in place of content that only members see. `children` can add a button, for example to join the circle. */
export function PrivateCircleNotice({ children }: { children?: ReactNode }) {
  const { privateCircle, privateCircleJoinHint } = useStrings();
  return (
    <OmbrelInfoPanel image="🔒" title={privateCircle} description={privateCircleJoinHint}>
      {children}
    </OmbrelInfoPanel>
  );
}
