/*
 * Reads the pods for search, tag lists, circles and trends, and resolves the computed fields of
 * App. Each query takes a new array from getPods, so sorting in place leaves the stored order
 * alone. Nothing here writes: the numbers come from the maps and sets that podActions fills.
 */
import { canSeeContent } from '../../data/circles.ts';
import type { Resolvers } from '../../graphql/resolvers.ts';
import { type Cursor, pageBy, pageOf } from '../../graphql/page.ts';
import { type Pod, getPods, countVotes } from './pods.ts';

interface PodSearch {
  cursor?: Cursor | null;
  nameStartsWith: string;
  tagIds?: string[] | null;
  orderBy: 'ByScore' | 'ByCreatedAt';
}

/**
 * A pod with 999 anonymous votes, one upvote, one save and two circles scores 999 + 1 + 1 + 2 =
 * 1003.
 */
const scoreOf = (pod: Pod) => countVotes(pod) + pod.savedAt.size + pod.circles.size;
const byScore = (one: Pod, other: Pod) => scoreOf(other) - scoreOf(one);
/**
 * Comparing the texts works as long as all times have the same ISO format.
 */
const newestFirst = (one: Pod, other: Pod) => other.createdAt.localeCompare(one.createdAt);

const week = 7 * 24 * 3600_000;

export const podQueries: Resolvers = {
  queries: {
    searchApps({ search }: { search: PodSearch }, { data }) {
      const namePrefix = search.nameStartsWith.trim().toLowerCase();
      const tagIds = new Set(search.tagIds);
      const matchingPods = getPods(data).filter(
        ({ name, tags }) =>
          name.toLowerCase().startsWith(namePrefix) &&
          (tagIds.size === 0 || tags.some(({ id }) => tagIds.has(id))),
      );
      return pageOf(matchingPods.sort(search.orderBy === 'ByScore' ? byScore : newestFirst), search.cursor);
    },

    getAppTags({ ids }: { ids: string[] }, { data }) {
      // Later pods overwrite a tag with the same id, so each tag appears once. An empty list of
      // ids returns them all.
      const tags = new Map(getPods(data).flatMap((pod) => pod.tags.map((tag) => [tag.id, tag])));
      return [...tags.values()]
        .filter(({ id }) => ids.length === 0 || ids.includes(id))
        .sort((one, other) => one.name.localeCompare(other.name));
    },

    circleApps({ input }: { input: { circleId: string; cursor: Cursor } }, { data, viewerId }) {
      const isIncluded = (circleId: string) => {
        // Ids without a circle in the data are skipped.
        const circle = data.circles.get(circleId);
        return circle && canSeeContent(circle, viewerId) && (!input.circleId || circleId === input.circleId);
      };
      // The order counts all circles of a pod, even those that the viewer can't see.
      const podsInCircles = getPods(data)
        .sort((one, other) => other.circles.size - one.circles.size)
        .flatMap((app) => [...app.circles].filter(isIncluded).map((circleId) => ({ circleId, app })));
      return pageBy(podsInCircles, input.cursor, ({ circleId, app }) => `${app.id} ${circleId}`);
    },

    getTrendingApps({ in: { cursor } }: { in: { cursor?: Cursor | null } }, { data }) {
      const since = new Date(Date.parse(data.now()) - week).toISOString();
      // Each person has only a latest use, so twenty launches by one person count as 1. A use
      // exactly seven days old no longer counts.
      const countRecentUsers = ({ usedAt }: Pod) =>
        usedAt.values().reduce((count, at) => count + (at > since ? 1 : 0), 0);
      return pageOf(
        getPods(data).sort(
          (one, other) => countRecentUsers(other) - countRecentUsers(one) || byScore(one, other),
        ),
        cursor,
      );
    },
  },

  types: {
    App: {
      // Pods may store a mere path, such as the default '/pods/start', which clients can't open
      // without a host.
      url: ({ url }: Pod, _, { absoluteUrl }) => absoluteUrl(url),
      imageUrl: ({ imageUrl }: Pod, _, { absoluteUrl }) => absoluteUrl(imageUrl),
      score: scoreOf,
      counters: (pod: Pod) => ({
        saves: pod.savedAt.size,
        circles: pod.circles.size,
        upvotes: countVotes(pod),
        reviews: pod.reviews,
        avgRating: pod.avgRating,
      }),
      userContext: ({ usedAt, savedAt, upvotedAt }: Pod, _, { viewerId }) => ({
        usedAt: usedAt.get(viewerId) ?? '',
        savedAt: savedAt.get(viewerId) ?? '',
        upvotedAt: upvotedAt.get(viewerId) ?? '',
      }),
    },
  },
};
