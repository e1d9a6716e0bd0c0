import { OmbrelInfoPanel } from 'ombrel_ui_components/src/notices/OmbrelInfoPanel';
import { useStrings } from '../../../../localization/strings';

/** Offers the search, but not to somebody who has just searched. */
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
