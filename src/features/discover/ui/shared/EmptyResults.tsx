import { OmbrelInfoPanel } from 'ombrel_ui_components/src/notices/OmbrelInfoPanel';
import { useStrings } from '../../../../localization/strings';

/** Says that there is nothing to show, and suggests a search unless the user has just searched. */
export function EmptyResults({ hasSearched = false }: { hasSearched?: boolean }) {
  const { nothingToShow, searchSomething } = useStrings();
  return (
    <OmbrelInfoPanel
      image="👀"
      title={nothingToShow}
      description={hasSearched ? undefined : searchSomething}
    />
  );
}
