import { withFailureSheet } from '../../../../core/overlays/withFailureMessage';
import { SearchedList } from '../../../../core/lists/SearchedList';
import { strings } from '../../../../localization/strings';
import { getGifCategories, searchGifs } from '../../domain/loadGifs';

const describeFailure = () => ({
  title: strings().gifErrorTitle,
  message: strings().errorLoadingGifCategories,
});

export const createGifCategoryList = () =>
  new SearchedList(() => withFailureSheet(getGifCategories(), describeFailure));

export const createGifList = (searchterm: string) =>
  new SearchedList(() => withFailureSheet(searchGifs(searchterm), describeFailure));

/** GIFs for the text that the user types. */
export const createGifSearch = () =>
  new SearchedList((text) => withFailureSheet(searchGifs(text), describeFailure));
