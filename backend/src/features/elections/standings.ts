import type { Circle } from '../../data/circles.ts';
import type { Data } from '../../data/data.ts';
import { declareState } from '../../data/declareState.ts';

export interface Standing {
  userId: string;
  votesCount: number;
  votesPercent: number;
  /** 1 for the leader. */
  position: number;
  /** Votes ahead of the next candidate. */
  margin: number;
}

const lastRankings = declareState(() => new Map<Circle, string[]>());

/**
 * Returns all candidates with votes, best first. Call this before and after each change: candidates with equal votes
 * keep the order of the previous call.
 */
export function standingsOf(data: Data, circle: Circle): Standing[] {
  const { votes, seeds, members } = circle;
  const rankings = lastRankings(data);
  const counts = new Map(rankings.get(circle)?.map((id) => [id, 0]));
  for (const [voterId, userId] of votes)
    if (members.has(voterId) && members.has(userId))
      counts.set(userId, (counts.get(userId) ?? 0) + (seeds.get(voterId) ?? 0));
  const rankedCounts = [...counts].filter(([, count]) => count > 0).sort(([, a], [, b]) => b - a);
  rankings.set(
    circle,
    rankedCounts.map(([id]) => id),
  );
  const totalVotes = rankedCounts.reduce((sum, [, count]) => sum + count, 0);
  return rankedCounts.map(([userId, votesCount], i) => ({
    userId,
    votesCount,
    votesPercent: (votesCount * 100) / totalVotes,
    position: i + 1,
    margin: votesCount - (rankedCounts[i + 1]?.[1] ?? 0),
  }));
}
