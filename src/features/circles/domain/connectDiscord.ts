import { lookWhenLost } from '../../../core/graphql/lookWhenLost';
import type { Id } from '../../../core/paging';
import { success, successOrNull } from '../../../core/result';
import { configureDiscordWebhook, getDiscordConfig, revokeDiscordWebhook } from '../data/discordRepository';

export const loadDiscordConnection = (circleId: Id) => getDiscordConfig(circleId);

export const connectDiscord = (circleId: Id, webhookUrl: string) =>
  lookWhenLost(configureDiscordWebhook(circleId, webhookUrl), () => findConnection(circleId, true));

export const revokeDiscord = (circleId: Id) =>
  lookWhenLost(revokeDiscordWebhook(circleId), () => findConnection(circleId, false));

const findConnection = async (circleId: Id, wanted: boolean) =>
  successOrNull(await getDiscordConfig(circleId)) === wanted ? success(undefined) : undefined;
