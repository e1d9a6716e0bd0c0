/*
 * Answers the queries for searching, listing and ranking pods, and computes the fields of App that
 * depend on the viewer or on counts. The queries start from podsIn, then filter and sort, and
 * leave the paging to pageOf or pageBy. One score serves the search order, the ties among trending
 * pods and the score field.
 */
import { canSeeContent } from '../../data/circles.ts';
import type { Resolvers } from '../../graphql/resolvers.ts';
import { type Cursor, pageBy, pageOf } from '../../graphql/page.ts';
import { type Pod, podsIn, votesFor } from './pods.ts';

interface Search {
  cursor?: Cursor | null;
  /**
   * Case and surrounding spaces don't matter, and an empty text matches every name.
   */
  nameStartsWith: string;
  tagIds?: string[] | null;
  orderBy: 'ByScore' | 'ByCreatedAt';
}

const scoreOf = (pod: Pod) => votesFor(pod) + pod.saved.size + pod.circles.size;
const byScore = (one: Pod, other: Pod) => scoreOf(other) - scoreOf(one);
const newestFirst = (one: Pod, other: Pod) => other.createdAt.localeCompare(one.createdAt);

const week = 7 * 24 * 3600_000;

export const finding: Resolvers = {
  queries: {
    searchApps({ search }: { search: Search }, { data }) {
      const start = search.nameStartsWith.trim().toLowerCase();
      // A missing or null list gives an empty set, which turns the tag filter off. Otherwise one
      // shared tag is enough.
      const wanted = new Set(search.tagIds);
      const fitting = podsIn(data).filter(
        ({ name, tags }) =>
          name.toLowerCase().startsWith(start) &&
          (wanted.size === 0 || tags.some(({ id }) => wanted.has(id))),
      );
      return pageOf(fitting.sort(search.orderBy === 'ByScore' ? byScore : newestFirst), search.cursor);
    },

    getAppTags({ ids }: { ids: string[] }, { data }) {
      // Pods share tags, so the map keeps one entry for each tag id.
      const tags = new Map(podsIn(data).flatMap((pod) => pod.tags.map((tag) => [tag.id, tag])));
      return [...tags.values()]
        .filter(({ id }) => ids.length === 0 || ids.includes(id))
        .sort((one, other) => one.name.localeCompare(other.name));
    },

    circleApps({ input }: { input: { circleId: string; cursor: Cursor } }, { data, viewerId }) {
      // An empty circleId in the input stands for all circles whose content the viewer can see.
      const isShown = (circleId: string) => {
        const circle = data.circles.get(circleId);
        return circle && canSeeContent(circle, viewerId) && (!input.circleId || circleId === input.circleId);
      };
      const running = podsIn(data)
        .sort((one, other) => other.circles.size - one.circles.size)
        .flatMap((app) => [...app.circles].filter(isShown).map((circleId) => ({ circleId, app })));
      // A pod has one row for each of its circles, so its id alone would not tell the rows apart.
      return pageBy(running, input.cursor, ({ circleId, app }) => `${app.id} ${circleId}`);
    },

    getTrendingApps({ in: { cursor } }: { in: { cursor?: Cursor | null } }, { data }) {
      const since = new Date(Date.parse(data.now()) - week).toISOString();
      const usesOf = ({ used }: Pod) => used.values().reduce((count, at) => count + (at > since ? 1 : 0), 0);
      // Pods with equally many recent uses give 0, and then the score decides.
      return pageOf(
        podsIn(data).sort((one, other) => usesOf(other) - usesOf(one) || byScore(one, other)),
        cursor,
      );
    },
  },

  types: {
    App: {
      url: ({ url }: Pod, _, { absoluteUrl }) => absoluteUrl(url),
      imageUrl: ({ imageUrl }: Pod, _, { absoluteUrl }) => absoluteUrl(imageUrl),
      score: scoreOf,
      counters: (pod: Pod) => ({
        saves: pod.saved.size,
        circles: pod.circles.size,
        upvotes: votesFor(pod),
        reviews: pod.reviews,
        avgRating: pod.avgRating,
      }),
      // An empty string tells the client that the viewer has not done this.
      userContext: ({ used, saved, upvoted }: Pod, _, { viewerId }) => ({
        usedAt: used.get(viewerId) ?? '',
        savedAt: saved.get(viewerId) ?? '',
        upvotedAt: upvoted.get(viewerId) ?? '',
      }),
    },
  },
};
