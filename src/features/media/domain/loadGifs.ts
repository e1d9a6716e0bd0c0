import { listOf } from '../../../core/paging';
import { success } from '../../../core/result';
import { getGifCategories, searchTenorGifs } from '../data/gifRepository';

export const loadGifCategories = () => getGifCategories();

/** Sends no request for an empty text. */
export const searchGifs = async (text: string) =>
  text.trim() === '' ? success(listOf([])) : searchTenorGifs(text);
