import { webSiteUrl } from '../environment/hosts';
import type { PageToOpen } from './pages';
import { parseShareLink, type DeepLink, type DeepLinkType } from './parseShareLink';

type Targets = { [Type in DeepLinkType]?: (link: Extract<DeepLink, { type: Type }>) => PageToOpen };

const targets: Targets = {};
const publicTypes = new Set<string>();

/** Sets which page each type of link opens. Each feature registers its own pages. */
export const registerLinkTargets = (pages: Targets) => void Object.assign(targets, pages);

/** For pages that also open without a signed-in user. */
export function registerPublicLinkTargets(pages: Targets) {
  registerLinkTargets(pages);
  for (const type of Object.keys(pages)) publicTypes.add(type);
}

/** Returns true if the app has a page for the link. */
export const hasPageForLink = ({ type }: DeepLink) => type in targets;

export const opensWithoutSignIn = ({ type }: DeepLink) => publicTypes.has(type);

export function pageOfLink(link: DeepLink): PageToOpen | undefined {
  const target = targets[link.type] as ((link: DeepLink) => PageToOpen) | undefined;
  return target?.(link);
}

/** Returns the page for a path of the web site. */
export function pageOfPath(path: string): PageToOpen | undefined {
  const link = parseShareLink(webSiteUrl + path);
  return link && pageOfLink(link);
}
