import { failureOf } from '../../../core/failure';
import { runGraphQLQuery } from '../../../core/graphql/runGraphQL';
import { runVoidMutation } from '../../../core/graphql/runVoidMutation';
import { readBool, readObject } from '../../../core/json';
import type { Id } from '../../../core/paging';
import { mapFailure } from '../../../core/result';

/** Returns true if new posts of a circle are forwarded to a Discord server. */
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
  runVoidMutation(
    'ConnectDiscordServerFailure',
    `mutation($configureDiscordWebhookInput: ConfigureDiscordWebhookInput!) {
      configureDiscordWebhook(configureDiscordWebhookInput: $configureDiscordWebhookInput) { success }
    }`,
    { configureDiscordWebhookInput: { circleId, webhookUrl } },
    // The address isn't a valid webhook.
    { expectedRefusal: 'InvalidArgument' },
  );

export const revokeDiscordWebhook = (circleId: Id) =>
  runVoidMutation(
    'RevokeDiscordWebhookFailure',
    `mutation($revokeDiscordWebhookInput: RevokeDiscordWebhookInput!) {
      revokeDiscordWebhook(revokeDiscordWebhookInput: $revokeDiscordWebhookInput) { success }
    }`,
    { revokeDiscordWebhookInput: { circleId } },
  );
