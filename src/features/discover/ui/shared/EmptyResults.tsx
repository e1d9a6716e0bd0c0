import { OmbrelInfoPanel } from 'ombrel_ui_components/src/notices/OmbrelInfoPanel';
import { useStrings } from '../../../../localization/strings';

export function EmptyResults() {
  const { nothingToShow, searchSomething } = useStrings();
  return <OmbrelInfoPanel image="👀" title={nothingToShow} description={searchSomething} />;
}
