/*
 * Defines a few made-up link posts and finds the metadata of one by its address.
 */
import { link } from './posts.ts';

/** Fictional web pages, so that links can be posted without a network. */
export const webPages = {
  nightMarket: link(
    'nightmarket.example/map',
    'Every stall of the night market, on one map',
    'Opening times, what to order and where to sit. Updated each Friday by people who eat there.',
    'facade',
  ),
  slowSoup: link('slowsoup.example', 'Slow soup', 'Nothing on this page happens fast.'),
  tides: link(
    'tides.example/harbour',
    'Tides at the harbour, today and tomorrow',
    'High water at 6:12 and 18:40. Bring boots.',
    'harbour',
  ),
};

/**
 * Parsing the stored address too evens out spelling, such as the slash after a bare host. An
 * unknown address gives undefined.
 */
export const findFictionalPage = ({ href }: URL) =>
  Object.values(webPages).find(({ url }) => new URL(url).href === href)?.linkMetaData;
