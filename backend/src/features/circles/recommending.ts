import { rightsIn } from '../../data/circles.ts';
import type { Answers } from '../../graphql/answers.ts';
import { type Cursor, pageOf } from '../../graphql/page.ts';
import { Refusal } from '../../refusal.ts';

interface Wanted {
  kind: 'CreatingPost' | 'LaunchingPod' | 'EnablingPod';
  search?: string | null;
  cursor?: Cursor | null;
}

export const recommending: Answers = {
  queries: {
    getRecommendedCircles({ input }: { input: Wanted }, { data, viewerId }) {
      if (input.kind !== 'CreatingPost') throw new Refusal('FailedPrecondition', 'there are no pods yet');
      const whereOneMayPost = (id: string) => {
        const circle = data.circles.get(id);
        return circle?.members.has(viewerId) && rightsIn(circle, viewerId).canPost ? [circle] : [];
      };
      const wanted = input.search?.trim().toLowerCase() ?? '';
      const open = [...data.circles.keys()]
        .flatMap(whereOneMayPost)
        .filter(({ name }) => name.toLowerCase().includes(wanted))
        .sort((a, b) => b.members.size - a.members.size);
      const written = data.posts.all.filter(({ authorId }) => authorId === viewerId).toReversed();
      const postedTo = [...new Set(written.map(({ circleId }) => circleId))].flatMap(whereOneMayPost);
      return { ...pageOf(open, input.cursor), postedTo: pageOf(postedTo) };
    },
  },
};
