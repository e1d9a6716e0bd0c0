import { listOf } from '../../../core/paging';
import { success } from '../../../core/result';
import { searchTenorGifs } from '../data/gifRepository';

export { getGifCategories } from '../data/gifRepository';

/** Sends no request for an empty text. */
export const searchGifs = async (text: string) =>
  text.trim() === '' ? success(listOf([])) : searchTenorGifs(text);
