import { withFailureSheet } from '../../../../core/overlays/withFailureMessage';
import { SearchedList } from '../../../../core/lists/SearchedList';
import { strings } from '../../../../localization/strings';
import { getGifCategories, searchGifs } from '../../domain/loadGifs';

const describe = () => ({ title: strings().gifErrorTitle, message: strings().errorLoadingGifCategories });

export const gifCategories = () => new SearchedList(() => withFailureSheet(getGifCategories(), describe));

export const gifsOf = (searchterm: string) =>
  new SearchedList(() => withFailureSheet(searchGifs(searchterm), describe));

/** GIFs for the text that the user types. */
export const searchedGifs = () => new SearchedList((text) => withFailureSheet(searchGifs(text), describe));
