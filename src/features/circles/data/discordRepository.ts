import { failureOf } from '../../../core/failure';
import { runGraphQLQuery } from '../../../core/graphql/runGraphQL';
import { runSuccessRequest } from '../../../core/graphql/runSuccessRequest';
import { readBool, readObject } from '../../../core/json';
import type { Id } from '../../../core/paging';
import { mapFailure } from '../../../core/result';

/** Whether new posts of a circle go to a server of Discord. */
export const getDiscordConfig = (circleId: Id) =>
  mapFailure(
    runGraphQLQuery(
      'query($circleId: String!) { getDiscordConfig(circleId: $circleId) { webhookConfigured } }',
      (data) => readBool(readObject(data, 'getDiscordConfig'), 'webhookConfigured'),
      { circleId },
    ),
    failureOf('GetDiscordServerFailure'),
  );

export const configureDiscordWebhook = (circleId: Id, webhookUrl: string) =>
  runSuccessRequest(
    'ConnectDiscordServerFailure',
    `mutation($configureDiscordWebhookInput: ConfigureDiscordWebhookInput!) {
      configureDiscordWebhook(configureDiscordWebhookInput: $configureDiscordWebhookInput) { success }
    }`,
    { configureDiscordWebhookInput: { circleId, webhookUrl } },
    // Of an address that is none.
    { expectedRefusal: 'InvalidArgument' },
  );

export const revokeDiscordWebhook = (circleId: Id) =>
  runSuccessRequest(
    'RevokeDiscordWebhookFailure',
    `mutation($revokeDiscordWebhookInput: RevokeDiscordWebhookInput!) {
      revokeDiscordWebhook(revokeDiscordWebhookInput: $revokeDiscordWebhookInput) { success }
    }`,
    { revokeDiscordWebhookInput: { circleId } },
  );
