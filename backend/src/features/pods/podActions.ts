/*
 * Records what people do with pods: saving, voting, adding them to circles and launching them. The
 * changes go straight into the maps and sets of the pod, which the pod queries count.
 */
import { randomUUID } from 'node:crypto';
import { type Resolvers, done } from '../../graphql/resolvers.ts';
import type { Context } from '../../graphql/Context.ts';
import { signToken } from '../../jwt.ts';
import { getCircleWithRight } from '../circles/circles.ts';
import { findPod } from './pods.ts';

interface PodArguments {
  appID: string;
}

const tokenLifetime = 3600;

export const podActions: Resolvers = {
  mutations: {
    saveApp({ appID }: PodArguments, { data, viewerId }) {
      findPod(data, appID).savedAt.set(viewerId, data.now());
      return done;
    },

    upvoteApp({ appID }: PodArguments, { data, viewerId }) {
      // The map has one entry per person, so voting again only renews the time.
      findPod(data, appID).upvotedAt.set(viewerId, data.now());
      return done;
    },

    unupvoteApp({ appID }: PodArguments, { data, viewerId }) {
      findPod(data, appID).upvotedAt.delete(viewerId);
      return done;
    },

    enableApp({ input }: { input: { appId: string; circleId: string } }, context) {
      // The right is checked first, so a refusal leaves the pod unchanged.
      const { id } = getCircleWithRight(context, input.circleId, 'canManageCircle');
      findPod(context.data, input.appId).circles.add(id);
      return done;
    },

    generateUserScopedAppToken({ appID }: PodArguments, { data, viewerId }: Context) {
      const { id, usedAt } = findPod(data, appID);
      const now = data.now();
      // A launch counts as a use, which getTrendingApps relies on.
      usedAt.set(viewerId, now);
      // Tokens expire in whole seconds, while Date.parse gives milliseconds: 5,000,900 becomes
      // 5000 + 3600 = 8600.
      const exp = Math.floor(Date.parse(now) / 1000) + tokenLifetime;
      return {
        tokenID: randomUUID(),
        jwtToken: signToken({ sub: viewerId, exp, use: 'pod', podId: id }),
      };
    },
  },
};
