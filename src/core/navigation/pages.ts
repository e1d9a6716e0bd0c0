import type { ComponentType } from 'react';
import { preloadPage } from './lazyPage';

/** The params of a page, and the result that it can return when it closes. */
export interface PageOf<Params extends object | undefined = undefined, Result = undefined> {
  params: Params;
  result: Result;
}

/** Every page by name. Features add theirs: `declare module '.../pages' { interface Pages { Post: PageOf<...> } }`. */
export interface Pages {}

export type PageName = keyof Pages;
export type ParamsOf<Name extends PageName> = Pages[Name]['params'];
export type ResultOf<Name extends PageName> = Pages[Name]['result'];

/** The name of a page with its params. */
export type PageToOpen = {
  [Name in PageName]: { name: Name } & (ParamsOf<Name> extends undefined
    ? { params?: undefined }
    : { params: ParamsOf<Name> });
}[PageName];

interface PageDefinition<Params = object> {
  /** Loads the page's code when it is first opened. The component gets the params as props. */
  load(): Promise<{ default: ComponentType<Params extends object ? Params : object> }>;
  /** Its address on the web site, where it has one. A reload reopens only the pages that a link can open. */
  path?(params: Params): string;
  /** Whether the page hides Android's navigation bar. A swipe brings the bar back. */
  fillsScreen?(params: Params): boolean;
  /** Opens above the tab bar; every other page covers the whole app. */
  staysInTab?: boolean;
  animation?: 'fade' | 'none' | 'slide_from_bottom' | 'slide_from_left';
  /** Once it is the only page, no other page can cover or replace it until the app restarts. */
  isFinal?: boolean;
  /**
   * True if the page is useful only to a caller that waits for its result. It then closes by itself if the browser's
   * forward button reopens it.
   */
  requiresCaller?: boolean;
}

const definitions = new Map<string, PageDefinition>();

type Definitions = { [Name in PageName]?: PageDefinition<ParamsOf<Name>> };

export function registerPages(pages: Definitions) {
  for (const [name, page] of Object.entries(pages)) definitions.set(name, page as unknown as PageDefinition);
}

export const registeredPages = (): ReadonlyMap<string, PageDefinition> => definitions;

/** Loads the code of pages that are one tap away, so that they open without delay. */
export function preloadPages(...names: PageName[]) {
  for (const name of names) {
    const page = definitions.get(name);
    // Opening the page tries again, and shows an error if that fails too.
    if (page) preloadPage(page.load).catch(() => {});
  }
}
