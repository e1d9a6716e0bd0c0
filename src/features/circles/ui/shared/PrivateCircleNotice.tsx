import { OmbrelInfoPanel } from 'ombrel_ui_components/src/notices/OmbrelInfoPanel';
import { useStrings } from '../../../../localization/strings';

/** In the place of what only the members of a circle see. */
export function PrivateCircleNotice() {
  const { privateCircle, privateCircleJoinHint } = useStrings();
  return <OmbrelInfoPanel image="🔒" title={privateCircle} description={privateCircleJoinHint} />;
}
