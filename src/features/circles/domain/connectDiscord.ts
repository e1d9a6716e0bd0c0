import { checkAfterLostResponse } from '../../../core/graphql/lostResponses';
import type { Id } from '../../../core/paging';
import { success, successOrNull } from '../../../core/result';
import { configureDiscordWebhook, getDiscordConfig, revokeDiscordWebhook } from '../data/discordRepository';

export { getDiscordConfig } from '../data/discordRepository';

export const connectDiscord = (circleId: Id, webhookUrl: string) =>
  checkAfterLostResponse(configureDiscordWebhook(circleId, webhookUrl), () =>
    checkConnection(circleId, true),
  );

export const disconnectDiscord = (circleId: Id) =>
  checkAfterLostResponse(revokeDiscordWebhook(circleId), () => checkConnection(circleId, false));

const checkConnection = async (circleId: Id, shouldBeConnected: boolean) =>
  successOrNull(await getDiscordConfig(circleId)) === shouldBeConnected ? success(undefined) : undefined;
