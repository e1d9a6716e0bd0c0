import { declareState } from '../../data/declareState.ts';
import { type Resolvers, done } from '../../graphql/resolvers.ts';
import { Refusal } from '../../refusal.ts';

interface Device {
  personId: string;
  platform: string;
}

/** Devices by push token. A token belongs to the last person who sent it, so that no previous user gets notified. */
export const devicesByToken = declareState(() => new Map<string, Device>());

export const devices: Resolvers = {
  mutations: {
    notificationSaveDeviceToken(
      { token, platform }: { token: string; platform: string },
      { data, viewerId },
    ) {
      if (!token) throw new Refusal('InvalidArgument', 'the token is empty');
      devicesByToken(data).set(token, { personId: viewerId, platform });
      return done;
    },
  },
};
