import type { ComponentType } from 'react';
import { prepare } from './lazyPage';

/** What a page is opened with, and what it may answer when it closes. */
export interface PageOf<Params extends object | undefined = undefined, Answer = undefined> {
  params: Params;
  answer: Answer;
}

/** Every page by its name. Features add theirs: `declare module '.../pages' { interface Pages { Post: PageOf<...> } }`. */
export interface Pages {}

export type PageName = keyof Pages;
export type ParamsOf<Name extends PageName> = Pages[Name]['params'];
export type AnswerOf<Name extends PageName> = Pages[Name]['answer'];

/** A page with what it is opened with. */
export type PageToOpen = {
  [Name in PageName]: { name: Name } & (ParamsOf<Name> extends undefined
    ? { params?: undefined }
    : { params: ParamsOf<Name> });
}[PageName];

interface PageDefinition<Params = object> {
  /** Fetches its code, when it is first opened. The props of the component are the page's params. */
  load(): Promise<{ default: ComponentType<Params extends object ? Params : object> }>;
  /** Its address on the web site, where it has one. */
  path?(params: Params): string;
  /** Whether it takes the room of Android's navigation bar too, which comes back with a swipe. */
  fillsScreen?(params: Params): boolean;
  /** Opens above the tab bar; every other page covers the whole app. */
  staysInTab?: boolean;
  animation?: 'fade' | 'none' | 'slide_from_bottom' | 'slide_from_left';
  /** Nothing covers it or takes its place once it is the only page: only a new start of the app leads on. */
  isFinal?: boolean;
  /** It is of no use but to whoever opened it, and closes by itself when a browser's way forward brings it back to nobody. */
  isAwaited?: boolean;
}

const definitions = new Map<string, PageDefinition>();

type Definitions = { [Name in PageName]?: PageDefinition<ParamsOf<Name>> };

export function registerPages(pages: Definitions) {
  for (const [name, page] of Object.entries(pages)) definitions.set(name, page as unknown as PageDefinition);
}

export const registeredPages = (): ReadonlyMap<string, PageDefinition> => definitions;

/** Fetches the code of pages that are one tap away, so that they stand with the tap. */
export function preparePages(...names: PageName[]) {
  for (const name of names) {
    const page = definitions.get(name);
    // Opening the page asks again, and tells when that fails too.
    if (page) prepare(page.load).catch(() => {});
  }
}
