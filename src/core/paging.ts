import { logError } from './logging/logger';
import { readBool, readObject, readObjects, readText, type JsonObject } from './json';

export type Id = string;

interface PageInfo {
  readonly lastId: Id;
  readonly hasNextPage: boolean;
  /**
   * True after a load that failed or found nothing new. Views load the next page by themselves, but not while this is
   * true: then the user has to scroll or tap "try again".
   */
  readonly needsRetry: boolean;
}

/** The pages of a list that have been loaded so far. */
export interface PaginatedList<Item> {
  readonly items: readonly Item[];
  readonly pageInfo: PageInfo;
}

/** The "cursor" variable of a paginated request. An empty id requests the first page. */
export interface CursorInput {
  readonly id: Id;
  readonly limit: number;
  readonly dir: 'forward';
}

/** Nothing loaded yet. */
export const emptyList: PaginatedList<never> = {
  items: [],
  pageInfo: { lastId: '', hasNextPage: true, needsRetry: false },
};

/** Creates a list from known items. With `hasNextPage`, the next load starts with the first page. */
export const listOf = <Item>(items: readonly Item[], hasNextPage = false): PaginatedList<Item> => ({
  items,
  pageInfo: { ...emptyList.pageInfo, hasNextPage },
});

/** The default page size. */
export const defaultPageSize = 10;

/** The maximum page size: a back end may cut off longer pages. */
export const maxPageSize = 100;

export const firstPage = (limit = defaultPageSize): CursorInput => ({ id: '', limit, dir: 'forward' });

export const nextPage = (list: PaginatedList<unknown>, limit = defaultPageSize): CursorInput => ({
  id: list.pageInfo.lastId,
  limit,
  dir: 'forward',
});

export function appendPage<Item>(list: PaginatedList<Item>, page: PaginatedList<Item>): PaginatedList<Item> {
  const needsRetry = page.items.length === 0 && page.pageInfo.lastId === list.pageInfo.lastId;
  return { items: [...list.items, ...page.items], pageInfo: { ...page.pageInfo, needsRetry } };
}

export const withNeedsRetry = <Item>(
  list: PaginatedList<Item>,
  needsRetry: boolean,
): PaginatedList<Item> => ({
  ...list,
  pageInfo: { ...list.pageInfo, needsRetry },
});

export const mapItems = <Item, Next>(
  { items, pageInfo }: PaginatedList<Item>,
  convert: (item: Item) => Next,
): PaginatedList<Next> => ({ items: items.map((item) => convert(item)), pageInfo });

/** The selection set of a paginated field. `besideNode` selects further fields of the edge, next to `node`. */
export const connectionFields = (nodeFields: string, besideNode = '') =>
  `pageInfo { lastId hasNextPage } edges { node { ${nodeFields} } ${besideNode} }`;

type Parse<Item> = (json: JsonObject) => Item;

/** Parses a page of a list. */
export const parseConnection = <Item>(json: JsonObject, parseNode: Parse<Item>): PaginatedList<Item> =>
  parsePage(json, (edge) => parseNode(readObject(edge, 'node')));

/** Like `parseConnection`, for edges that have fields next to `node`, or no `node`. */
export function parsePage<Item>(json: JsonObject, parseEdge: Parse<Item>): PaginatedList<Item> {
  const pageInfo = readObject(json, 'pageInfo');
  return {
    items: parseItems(readObjects(json, 'edges'), parseEdge),
    pageInfo: {
      lastId: readText(pageInfo, 'lastId'),
      hasNextPage: readBool(pageInfo, 'hasNextPage'),
      needsRetry: false,
    },
  };
}

/** Parses a list that isn't paginated. */
export const parseEdges = <Item>(json: JsonObject, parseNode: Parse<Item>): Item[] =>
  parseItems(readObjects(json, 'edges'), (edge) => parseNode(readObject(edge, 'node')));

/** Skips and logs items that can't be parsed. */
export const parseItems = <Item>(items: readonly JsonObject[], parse: Parse<Item>): Item[] =>
  items.flatMap((item) => {
    try {
      return [parse(item)];
    } catch (error) {
      logError(error, 'unreadable item');
      return [];
    }
  });
