import { checkAfterLostResponse } from '../../../core/graphql/lostResponses';
import type { Id } from '../../../core/paging';
import { success, successOrNull } from '../../../core/result';
import { configureDiscordWebhook, getDiscordConfig, revokeDiscordWebhook } from '../data/discordRepository';

export { getDiscordConfig } from '../data/discordRepository';

export const connectDiscord = (circleId: Id, webhookUrl: string) =>
  checkAfterLostResponse(configureDiscordWebhook(circleId, webhookUrl), () => findConnection(circleId, true));

export const revokeDiscord = (circleId: Id) =>
  checkAfterLostResponse(revokeDiscordWebhook(circleId), () => findConnection(circleId, false));

const findConnection = async (circleId: Id, wanted: boolean) =>
  successOrNull(await getDiscordConfig(circleId)) === wanted ? success(undefined) : undefined;
