import { logError } from './logging/logger';
import { readBool, readObject, readObjects, readText, type JsonObject } from './json';

export type Id = string;

interface PageInfo {
  readonly lastId: Id;
  readonly hasNextPage: boolean;
}

/** The pages of a list that have been loaded so far. */
export interface PaginatedList<Item> {
  readonly items: readonly Item[];
  readonly pageInfo: PageInfo;
}

/** The variable "cursor" of a paged request; an empty id asks for the first page. */
export interface CursorInput {
  readonly id: Id;
  readonly limit: number;
  readonly dir: 'forward';
}

/** Nothing loaded yet. */
export const emptyList: PaginatedList<never> = {
  items: [],
  pageInfo: { lastId: '', hasNextPage: true },
};

/** Items that are known without asking. What may follow them is asked for from the first one on. */
export const listOf = <Item>(items: readonly Item[], hasNextPage = false): PaginatedList<Item> => ({
  items,
  pageInfo: { ...emptyList.pageInfo, hasNextPage },
});

/** The rows that a list asks for at once, unless it says otherwise. */
export const usualPage = 10;

/** The most that is asked for at once: a back end may give no more, and the rest would be missing. */
export const largestPage = 100;

export const firstPage = (limit = usualPage): CursorInput => ({ id: '', limit, dir: 'forward' });

export const nextPage = (list: PaginatedList<unknown>, limit = usualPage): CursorInput => ({
  id: list.pageInfo.lastId,
  limit,
  dir: 'forward',
});

export function appendPage<Item>(list: PaginatedList<Item>, page: PaginatedList<Item>): PaginatedList<Item> {
  // Views tell by the same items that nothing came, and stop asking.
  const items = page.items.length === 0 ? list.items : [...list.items, ...page.items];
  return { items, pageInfo: page.pageInfo };
}

export const mapItems = <Item, Next>(
  { items, pageInfo }: PaginatedList<Item>,
  convert: (item: Item) => Next,
): PaginatedList<Next> => ({ items: items.map((item) => convert(item)), pageInfo });

/** The selection inside every paged field of a document. Some lists tell more beside the item than in it. */
export const connectionFields = (nodeFields: string, besideNode = '') =>
  `pageInfo { lastId hasNextPage } edges { node { ${nodeFields} } ${besideNode} }`;

type Parse<Item> = (json: JsonObject) => Item;

/** Reads a paged answer. */
export const parseConnection = <Item>(json: JsonObject, parseNode: Parse<Item>): PaginatedList<Item> =>
  parsePage(json, (edge) => parseNode(readObject(edge, 'node')));

/** The same where something is told beside the node, or there is none. */
export function parsePage<Item>(json: JsonObject, parseEdge: Parse<Item>): PaginatedList<Item> {
  const pageInfo = readObject(json, 'pageInfo');
  return {
    items: parseItems(readObjects(json, 'edges'), parseEdge),
    pageInfo: {
      lastId: readText(pageInfo, 'lastId'),
      hasNextPage: readBool(pageInfo, 'hasNextPage'),
    },
  };
}

/** The nodes of a list that comes whole. */
export const parseEdges = <Item>(json: JsonObject, parseNode: Parse<Item>): Item[] =>
  parseItems(readObjects(json, 'edges'), (edge) => parseNode(readObject(edge, 'node')));

/** One that can't be read is left out and logged; it doesn't cost the others. */
export const parseItems = <Item>(items: readonly JsonObject[], parse: Parse<Item>): Item[] =>
  items.flatMap((item) => {
    try {
      return [parse(item)];
    } catch (error) {
      logError(error, 'unreadable item');
      return [];
    }
  });
