import { webSiteUrl } from '../environment/hosts';
import type { PageToOpen } from './pages';
import { parseShareLink, type DeepLink, type DeepLinkType } from './parseShareLink';

type Targets = { [Type in DeepLinkType]?: (link: Extract<DeepLink, { type: Type }>) => PageToOpen };

const targets: Targets = {};
const forAnyone = new Set<string>();

/** What links lead to. Each feature names the pages that it has for them. */
export const registerLinkTargets = (pages: Targets) => void Object.assign(targets, pages);

/** Targets that open on the landing page too. */
export function registerLinkTargetsForAnyone(pages: Targets) {
  registerLinkTargets(pages);
  for (const type of Object.keys(pages)) forAnyone.add(type);
}

/** Whether there is a page for it. */
export const leadsSomewhere = ({ type }: DeepLink) => type in targets;

export const isForAnyone = ({ type }: DeepLink) => forAnyone.has(type);

export function pageOfLink(link: DeepLink): PageToOpen | undefined {
  const target = targets[link.type] as ((link: DeepLink) => PageToOpen) | undefined;
  return target?.(link);
}

/** What a path of the web site leads to. */
export function pageAt(path: string): PageToOpen | undefined {
  const link = parseShareLink(webSiteUrl + path);
  return link && pageOfLink(link);
}
